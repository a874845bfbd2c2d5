/*
 * Shows a label above a value that can't be edited, with a line below them.
 */
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";

/**
 * The default replaces `undefined` but not `null`. The label and the line stay visible when the
 * value is empty.
 */
export const ReadOnlyField = ({ label, value = "" }: { label: string; value?: string }) => (
  <View style={styles.field}>
    <TextPrimary color={appColor.Hex.Hex00000099}>{label}</TextPrimary>
    <TextPrimary fontSize={appDimension.Font.Medium} color={appColor.Hex.Hex686868}>
      {value}
    </TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 4, paddingBottom: 6, borderBottomWidth: 1, borderBottomColor: appColor.Hex.HexD4D5D9 },
});
