import { Platform, StyleSheet } from "react-native";
import { Heading } from "../base/Heading";

/** Whose page stands below. A host belongs to its end, so a long one is cut at its beginning. */
export const HostTitle = ({ host }: { host: string }) => (
  <Heading numberOfLines={1} ellipsizeMode="head" style={styles.title}>
    {host}
  </Heading>
);

const styles = StyleSheet.create({
  // Browsers cut a line where it ends.
  title: Platform.OS === "web" ? { writingDirection: "rtl" } : {},
});
