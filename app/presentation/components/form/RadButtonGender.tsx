import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { TYPE_GENDER } from "../../../config/memberConstants";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";

type Props = {
  /** The code that the form holds. */
  isSelect?: number;
  onPress?: (gender: number) => void;
  disabled?: boolean;
  marginTop?: number;
  marginBottom?: number;
};

const OPTIONS = [
  { gender: TYPE_GENDER.FEMALE, label: "Wanita" },
  { gender: TYPE_GENDER.MALE, label: "Pria" },
];

export function RadButtonGender({ isSelect, onPress, disabled = false, marginTop = 0, marginBottom = 0 }: Props) {
  const [given, setGiven] = useState(isSelect);
  const [chosen, setChosen] = useState(isSelect);
  if (isSelect !== given) {
    setGiven(isSelect);
    setChosen(isSelect);
  }

  return (
    <View accessibilityRole="radiogroup" style={[styles.row, { marginTop, marginBottom }]}>
      {OPTIONS.map(({ gender, label }) => {
        const isChosen = chosen === gender || isSelect === gender;
        // The ring turns black when the form has taken the choice over.
        const isTaken = chosen === gender && isSelect === gender && !disabled;
        return (
          <Touchable
            key={gender}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={disabled}
            style={styles.option}
            hitSlop={8}
            onPress={() => {
              setChosen(gender);
              onPress?.(gender);
            }}
          >
            <View style={[styles.ring, isTaken && styles.taken]}>
              {isChosen && <View style={[styles.dot, disabled && styles.quiet]} />}
            </View>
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
  ring: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    alignItems: "center",
    justifyContent: "center",
  },
  taken: { borderColor: appColor.Black },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: appColor.Black },
  quiet: { backgroundColor: appColor.Hex.HexD4D4D4 },
});
