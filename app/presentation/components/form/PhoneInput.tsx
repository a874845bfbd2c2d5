import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { KEYBOARD_TYPE } from "../../../config/inputConstants";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { BaseTextInput, type BaseTextInputProps } from "./BaseTextInput";
import { type ModalPickerHandle, ModalPickerList } from "./ModalPickerList";

type Props = BaseTextInputProps & {
  dialCode: string;
  /** If missing, the dial code can't be changed. */
  onDialCodeChange?: (dialCode: string) => void;
  border: { color: string; width: number };
  height?: number;
  borderRadius?: number;
};

export function PhoneInput({ dialCode, onDialCodeChange, border, height = 45, borderRadius, style, ...rest }: Props) {
  const picker = useRef<ModalPickerHandle>(null);
  // Despite its name, `isOpenModal` opens the picker.
  const openPicker = () => picker.current?.isOpenModal();
  return (
    <View style={[styles.box, { borderColor: border.color, borderWidth: border.width, height, borderRadius }]}>
      <Touchable
        accessibilityLabel={getString("dialCodeOf", { code: dialCode })}
        disabled={!onDialCodeChange}
        hitSlop={{ top: 10, bottom: 10 }}
        pressedOpacity={0.75}
        style={styles.dialCode}
        onPress={openPicker}
      >
        <TextPrimary fontSize={appDimension.Font.SmallX}>{dialCode}</TextPrimary>
        <appImage.Icons.ChevronDownSVG width={12} height={6} />
      </Touchable>
      <BaseTextInput
        keyboardType={KEYBOARD_TYPE.NUMBER_PAD}
        {...rest}
        style={[styles.number, { borderLeftColor: border.color, borderLeftWidth: border.width }, style]}
      />
      <ModalPickerList ref={picker} onItemChange={onDialCodeChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: "row", overflow: "hidden" },
  dialCode: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 6 },
  number: {
    flex: 4,
    minWidth: 0,
    height: "100%",
    paddingHorizontal: appDimension.Spacing.SmallX,
    fontSize: appDimension.Font.SmallX,
  },
});
