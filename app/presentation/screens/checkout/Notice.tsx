import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";

type Props = {
  text: string;
  /** Keeps the shopper from paying. */
  isProblem?: boolean;
};

/** What to know about the chosen way to pay. */
export const Notice = ({ text, isProblem }: Props) => (
  <View style={[styles.notice, isProblem && styles.problem]}>
    <appImage.Icons.yellowInfoSVG stroke={isProblem ? appColor.Hex.HexE02020 : undefined} />
    <TextPrimary color={isProblem ? appColor.Hex.HexC30000 : undefined} style={styles.text}>
      {text}
    </TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: appColor.Hex.HexFEF7E8,
  },
  problem: { backgroundColor: appColor.Hex.HexFFF0F1 },
  text: { flex: 1 },
});
