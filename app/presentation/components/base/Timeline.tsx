import { StyleSheet, View } from "react-native";
import type { TimelineEntry } from "../../../domain/order/timelines";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "./TextPrimary";

type Props = {
  entries: readonly TimelineEntry[];
  /** The colour of the first entry, which is the current status. */
  color?: string;
};

export const Timeline = ({ entries, color = appColor.Black }: Props) => (
  <View accessibilityRole="list" style={styles.timeline}>
    {entries.map(({ title, time, text }, index) => {
      const isCurrent = index === 0;
      const isLast = index === entries.length - 1;
      const markColor = isCurrent ? color : appColor.Hex.HexD4D5D9;
      return (
        // Two entries can be identical, so only the index is a unique key.
        <View key={String(index)} role="listitem" style={styles.entry}>
          <View style={styles.rail}>
            <View style={[styles.mark, { backgroundColor: markColor }]} />
            {!isLast && <View style={[styles.line, { backgroundColor: markColor }]} />}
          </View>
          <View style={styles.texts}>
            <View style={styles.heading}>
              <TextPrimary fontWeight="600" color={isCurrent ? color : appColor.Black} style={styles.title}>
                {title}
              </TextPrimary>
              <TextPrimary color={appColor.Hex.Hex717272}>{time}</TextPrimary>
            </View>
            {Boolean(text) && (
              <TextPrimary numberOfLines={2} color={appColor.Hex.Hex717272}>
                {text}
              </TextPrimary>
            )}
          </View>
        </View>
      );
    })}
  </View>
);

const MARK_SIZE = 16;

const styles = StyleSheet.create({
  timeline: { paddingTop: appDimension.Spacing.Large },
  entry: { flexDirection: "row", gap: appDimension.Spacing.Medium },
  rail: { width: MARK_SIZE, alignItems: "center" },
  mark: { width: MARK_SIZE, height: MARK_SIZE, borderRadius: MARK_SIZE / 2 },
  line: { flex: 1, width: 2 },
  texts: { flex: 1, minHeight: 62, paddingBottom: appDimension.Spacing.Large },
  heading: { flexDirection: "row", gap: appDimension.Spacing.Small },
  title: { flex: 1 },
});
