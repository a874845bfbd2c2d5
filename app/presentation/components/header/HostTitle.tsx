import { Platform, StyleSheet } from "react-native";
import { Heading } from "../base/Heading";

/** The host of the open website. A long host is cut at its beginning, because its end identifies the owner. */
export const HostTitle = ({ host }: { host: string }) => (
  <Heading numberOfLines={1} ellipsizeMode="head" style={styles.title}>
    {host}
  </Heading>
);

const styles = StyleSheet.create({
  // Browsers ignore `ellipsizeMode` and cut the end of a line. "rtl" puts the end on the left, where the host begins.
  title: Platform.OS === "web" ? { writingDirection: "rtl" } : {},
});
