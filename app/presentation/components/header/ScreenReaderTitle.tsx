import { StyleSheet, View } from "react-native";

/** Gives screen readers a title where the header shows none. */
export const ScreenReaderTitle = ({ children }: { children: string }) => (
  <View accessible accessibilityRole="header" aria-label={children} style={styles.point} />
);

const styles = StyleSheet.create({ point: { width: 1, height: 1 } });
