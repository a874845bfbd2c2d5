import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

type Props = { style?: StyleProp<ViewStyle>; onPress?: () => void };

/**
 * The page beside a sheet or dialog, where a touch closes that. Keyboard and screen reader have the buttons inside, and
 * pass it by.
 */
export const OutsideTapArea = ({ style = styles.rest, onPress }: Props) => (
  <Pressable aria-hidden tabIndex={-1} style={style} onPress={onPress} />
);

const styles = StyleSheet.create({ rest: { flex: 1, width: "100%" } });
