import { useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet } from "react-native";
import type { StatusGroup } from "../../../domain/order/orderRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Chip } from "../base/Chip";

type Props = { groups: readonly StatusGroup[]; chosen?: StatusGroup; onChoose: (group: StatusGroup) => void };

/** Filters orders or return requests by status, and scrolls to the selected status. */
export function StatusChips({ groups, chosen, onChoose }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<string, number>());
  const show = (status: string, animated: boolean) =>
    row.current?.scrollTo({ x: (places.current.get(status) ?? 0) - appDimension.Spacing.Large, animated });
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {groups.map((group) => {
        const { status } = group;
        const isChosen = status === chosen?.status;
        return (
          <Chip
            key={status}
            title={status}
            isChosen={isChosen}
            style={styles.chip}
            onLayout={({ nativeEvent }) => {
              places.current.set(status, nativeEvent.layout.x);
              if (isChosen) show(status, false);
            }}
            onPress={() => {
              onChoose(group);
              show(status, true);
            }}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, backgroundColor: appColor.White },
  chips: { gap: appDimension.Spacing.Small, padding: appDimension.Spacing.Large },
  chip: { minHeight: 36 },
});
