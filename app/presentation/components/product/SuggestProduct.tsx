import { type ReactElement, useRef, useState } from "react";
import { type DimensionValue, type FlatList, StyleSheet, View } from "react-native";
import { useRestorableState } from "../../../data/useRestorableState";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../base/Heading";
import { MyFlatList } from "../base/MyFlatList";
import { RowArrow } from "../base/RowArrow";
import { getWindowWidth } from "../base/windowSize";

type Props<Item> = {
  title: string;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
  /** Vertical position of the arrows. */
  topButton: DimensionValue;
  showArrow: boolean;
  /** How far an arrow scrolls, as a share of the window width. */
  scrollRatio?: number;
};

export function SuggestProduct<Item>(props: Props<Item>) {
  const { title, data, renderItem, topButton, showArrow, scrollRatio = 1 / 4 } = props;
  const list = useRef<FlatList<Item>>(null);
  // Restores the position after `NearStackTopOnly` has removed the row. `data` identifies the row, because titles can be
  // equal. The object is changed in place, so that scrolling doesn't render the row again.
  const [position] = useRestorableState(data, { offset: 0, length: 0 });
  const offsetToRestore = useRef(position.offset);
  const [hasPrevious, setPrevious] = useState(false);
  const [hasNext, setNext] = useState(false);

  const updatePosition = (change: Partial<typeof position>) => {
    const { offset, length } = Object.assign(position, change);
    setPrevious(offset > 0);
    setNext(length - offset > getWindowWidth() + 1);
  };
  const restoreOffset = (length: number) => {
    const offset = offsetToRestore.current;
    if (offset > 0) list.current?.scrollToOffset({ offset, animated: false });
    // Keep the offset until the list is long enough. The list renders its cards in batches, so its length changes
    // several times.
    if (length >= offset + getWindowWidth()) offsetToRestore.current = 0;
  };
  const scroll = (direction: 1 | -1) => {
    const step = getWindowWidth() * scrollRatio + appDimension.Spacing.Large;
    list.current?.scrollToOffset({ offset: Math.max(0, position.offset + direction * step) });
  };

  return (
    <View style={styles.row}>
      {title !== "" && <Heading style={styles.title}>{title}</Heading>}
      <View>
        <MyFlatList
          inputRef={list}
          horizontal
          data={data}
          keyExtractor={(_item, index) => String(index)}
          renderItem={({ item, index }) => renderItem(item, index)}
          // Renders only one card at first, because most rows are below the visible part of the screen.
          initNumRender={1}
          maxToRenderPerBatch={1}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onContentSizeChange={(length) => {
            updatePosition({ length });
            restoreOffset(length);
          }}
          onScroll={({ nativeEvent }) => updatePosition({ offset: nativeEvent.contentOffset.x })}
        />
        {showArrow && hasPrevious && <RowArrow direction="previous" top={topButton} onPress={() => scroll(-1)} />}
        {showArrow && hasNext && <RowArrow direction="next" top={topButton} onPress={() => scroll(1)} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: "100%" },
  title: { margin: appDimension.Spacing.Large, marginRight: 0 },
});
