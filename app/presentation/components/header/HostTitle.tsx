import { Platform, StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";

/** Whose page stands below. A host belongs to its end, so a long one is cut at its beginning. */
export const HostTitle = ({ host }: { host: string }) => (
  <TextPrimary
    accessibilityRole="header"
    fontSize={appDimension.Font.Large}
    fontWeight="600"
    numberOfLines={1}
    ellipsizeMode="head"
    style={styles.title}
  >
    {host}
  </TextPrimary>
);

const styles = StyleSheet.create({
  // Browsers cut a line where it ends.
  title: Platform.OS === "web" ? { writingDirection: "rtl" } : {},
});
