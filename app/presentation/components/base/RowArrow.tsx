import { StyleSheet, type ViewStyle } from "react-native";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "./Touchable";

type Props = { direction: "previous" | "next"; top: ViewStyle["top"]; onPress: () => void };

export const ROW_ARROW_SIZE = 32;

const ICONS = { previous: appImage.Icons.PreWithBoxSVG, next: appImage.Icons.NextWithBoxSVG };

export function RowArrow({ direction, top, onPress }: Props) {
  const Icon = ICONS[direction];
  return (
    <Touchable
      accessibilityLabel={getString(direction)}
      style={[styles[direction], { top }]}
      hitSlop={8}
      onPress={onPress}
    >
      <Icon />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  previous: { position: "absolute", left: 0 },
  next: { position: "absolute", right: 0 },
});
