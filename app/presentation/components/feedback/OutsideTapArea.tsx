import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

type Props = { style?: StyleProp<ViewStyle>; onPress?: () => void };

/**
 * The area next to a sheet or dialog. A tap on this area closes the sheet. Keyboards and screen readers skip the area,
 * because the sheet has a close button.
 */
export const OutsideTapArea = ({ style = styles.fillSpace, onPress }: Props) => (
  <Pressable aria-hidden tabIndex={-1} style={style} onPress={onPress} />
);

const styles = StyleSheet.create({ fillSpace: { flex: 1, width: "100%" } });
