import { StyleSheet, View } from "react-native";

export const ScreenReaderTitle = ({ children }: { children: string }) => (
  <View accessible accessibilityRole="header" aria-label={children} style={styles.point} />
);

const styles = StyleSheet.create({ point: { width: 1, height: 1 } });
