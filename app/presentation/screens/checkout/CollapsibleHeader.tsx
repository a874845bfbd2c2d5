/*
 * Draws a title row that can be tapped and shows with its arrow whether the content is open. It
 * keeps no state and hides nothing itself, so the parent must change isOpen in onPress.
 */
import { StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = { title: string; isOpen: boolean; onPress: () => void };

export function CollapsibleHeader({ title, isOpen, onPress }: Props) {
  // The capital letter matters, because JSX would take a lowercase name for a built-in element.
  const Arrow = isOpen ? appImage.Icons.ChevronUpSVG : appImage.Icons.ChevronDownSVG;
  return (
    <Touchable aria-expanded={isOpen} style={styles.head} onPress={onPress}>
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700" style={styles.title}>
        {title}
      </TextPrimary>
      <Arrow />
    </Touchable>
  );
}

/**
 * The title takes all the free width, which pushes the arrow to the edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Small, minHeight: 52 },
  title: { flex: 1 },
});
