import { useRef } from "react";
import { type ScrollViewInstance, StyleSheet } from "react-native";
import type { StatusGroup } from "../../../domain/order/orderRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Chip } from "../base/Chip";
import { HorizontalScrollView } from "../base/HorizontalScrollView";

type Props = {
  groups?: readonly StatusGroup[];
  chosen?: StatusGroup;
  onChoose: (group: StatusGroup) => void;
  onReload: () => void;
};

export function StatusChips({ groups = [], chosen, onChoose, onReload }: Props) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const chipPositions = useRef(new Map<string, number>());
  const scrollToChip = (status: string, { animated }: { animated: boolean }) => {
    const left = chipPositions.current.get(status) ?? 0;
    scrollView.current?.scrollTo({ x: left - appDimension.Spacing.Large, animated });
  };
  return (
    <HorizontalScrollView ref={scrollView} style={styles.row} contentContainerStyle={styles.chips}>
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
              chipPositions.current.set(status, nativeEvent.layout.x);
              if (isChosen) scrollToChip(status, { animated: false });
            }}
            onPress={() => {
              if (isChosen) onReload();
              else onChoose(group);
              scrollToChip(status, { animated: true });
            }}
          />
        );
      })}
    </HorizontalScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, backgroundColor: appColor.White },
  chips: { gap: appDimension.Spacing.Small, padding: appDimension.Spacing.Large },
  chip: { minHeight: 36 },
});
