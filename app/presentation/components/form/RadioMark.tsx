import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";

type Props = { isChosen: boolean; disabled?: boolean };

/** Only draws the circle of a radio button. The surrounding element handles taps and accessibility. */
export const RadioMark = ({ isChosen, disabled = false }: Props) => (
  <View style={[styles.ring, isChosen && !disabled && styles.chosen]}>
    {isChosen && <View style={[styles.dot, disabled && styles.disabledDot]} />}
  </View>
);

const styles = StyleSheet.create({
  ring: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    alignItems: "center",
    justifyContent: "center",
  },
  chosen: { borderColor: appColor.Black },
  // The dot consists of a border only, because high-contrast themes remove backgrounds.
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 5, borderColor: appColor.Black },
  disabledDot: { borderColor: appColor.Hex.HexD4D4D4 },
});
