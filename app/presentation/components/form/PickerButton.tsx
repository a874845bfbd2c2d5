import type { ReactNode, Ref } from "react";
import { type HostInstance, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { FieldError } from "./FieldError";
import { getFieldBorder } from "./getFieldBorder";
import { useFieldErrorProps } from "./useFieldError";

type Props = {
  ref?: Ref<HostInstance>;
  label: string;
  value?: string;
  placeholder: string;
  error?: string;
  disabled?: boolean;
  marginTop?: number;
  onPress: () => void;
  children: ReactNode;
};

/** A form field that opens a picker instead of the keyboard. The picker is passed as `children`. */
export function PickerButton(props: Props) {
  const { ref, label, value, placeholder, disabled, marginTop = 0, onPress, children } = props;
  const { invalidProps, errorProps } = useFieldErrorProps(props.error);
  const border = getFieldBorder({ hasError: invalidProps !== undefined, isActive: value !== undefined });
  return (
    <View style={{ marginTop }}>
      <TextPrimary color={appColor.Hex.Hex00000099} marginBottom={3}>
        {label}
      </TextPrimary>
      <View>
        <Touchable
          {...invalidProps}
          ref={ref}
          accessibilityLabel={`${label} ${value ?? placeholder}`}
          disabled={disabled}
          style={[styles.box, { borderColor: border.color, borderWidth: border.width }]}
          onPress={onPress}
        >
          <TextPrimary
            fontSize={appDimension.Font.Medium}
            color={value ? appColor.Black : appColor.Hex.Hex717272}
            numberOfLines={1}
            style={styles.value}
          >
            {value ?? placeholder}
          </TextPrimary>
          <appImage.Icons.ChevronDownSVG width={12} height={6} />
        </Touchable>
        {children}
      </View>
      <FieldError {...errorProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 45, paddingHorizontal: 10, flexDirection: "row", alignItems: "center" },
  value: { flex: 1 },
});
