import { StyleSheet, View } from "react-native";
import { TYPE_GENDER } from "../../../config/memberConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable, type TouchableProps } from "../base/Touchable";
import { RadioMark } from "./RadioMark";
import type { InvalidFieldProps } from "./useFieldError";

type Props = {
  /** Ref of the first option. The form focuses this option if the shopper hasn't chosen any. */
  ref?: TouchableProps["ref"];
  invalidProps?: InvalidFieldProps;
  /** The chosen gender, a value of `TYPE_GENDER`. */
  isSelect?: number;
  onPress: (gender: number) => void;
  disabled?: boolean;
};

const OPTIONS = [
  { gender: TYPE_GENDER.FEMALE, label: getString("female") },
  { gender: TYPE_GENDER.MALE, label: getString("male") },
];

export function RadButtonGender({ ref, invalidProps, isSelect, onPress, disabled = false }: Props) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={getString("gender")} style={styles.row}>
      {OPTIONS.map(({ gender, label }, index) => {
        const isChosen = isSelect === gender;
        return (
          <Touchable
            {...invalidProps}
            key={gender}
            ref={index === 0 ? ref : undefined}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={disabled}
            style={styles.option}
            hitSlop={8}
            onPress={() => onPress(gender)}
          >
            <RadioMark isChosen={isChosen} disabled={disabled} />
            <TextPrimary
              fontSize={appDimension.Font.Medium}
              fontWeight={isChosen ? "700" : "400"}
              color={isChosen ? appColor.Black : appColor.Hex.Hex717272}
            >
              {label}
            </TextPrimary>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: appDimension.Spacing.LargeXX },
  option: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Medium },
});
