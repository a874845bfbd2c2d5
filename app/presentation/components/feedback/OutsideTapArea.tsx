import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

type Props = { style?: StyleProp<ViewStyle>; onPress?: () => void };

/**
 * The area next to a sheet or dialog, which closes it when tapped. Hidden from the keyboard and screen readers, because
 * they use the buttons inside.
 */
export const OutsideTapArea = ({ style = styles.fillSpace, onPress }: Props) => (
  <Pressable aria-hidden tabIndex={-1} style={style} onPress={onPress} />
);

const styles = StyleSheet.create({ fillSpace: { flex: 1, width: "100%" } });
