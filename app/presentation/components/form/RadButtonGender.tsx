import { StyleSheet, View } from "react-native";
import { TYPE_GENDER } from "../../../config/memberConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { RadioMark } from "./RadioMark";

type Props = {
  /** The code that the form holds. */
  isSelect?: number;
  onPress: (gender: number) => void;
  disabled?: boolean;
};

const OPTIONS = [
  { gender: TYPE_GENDER.FEMALE, label: "Wanita" },
  { gender: TYPE_GENDER.MALE, label: "Pria" },
];

export function RadButtonGender({ isSelect, onPress, disabled = false }: Props) {
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {OPTIONS.map(({ gender, label }) => {
        const isChosen = isSelect === gender;
        return (
          <Touchable
            key={gender}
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
              color={isChosen ? appColor.Black : appColor.Hex.Hex777777}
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
