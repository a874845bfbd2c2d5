import { type ReactElement, useRef, useState } from "react";
import { type DimensionValue, type FlatList, StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { MyFlatList } from "../base/MyFlatList";
import { RowArrow } from "../base/RowArrow";
import { TextPrimary } from "../base/TextPrimary";
import { getWindowWidth } from "../base/windowSize";

type Props<Item> = {
  /** An empty one leaves out the title's line. */
  title?: string;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
  /** Room that an item is counted with, to tell when the row is at its end. */
  widthImageItem: number;
  /** Where the arrows stand. */
  topButton: DimensionValue;
  showArrow: boolean;
  /** How far an arrow moves the row. */
  step?: number;
};

const STEP = getWindowWidth() / 4 + appDimension.Spacing.Large;

/** A row of products to swipe through, with a title and arrows. */
export function SuggestProduct<Item>(props: Props<Item>) {
  const { title, data, renderItem, widthImageItem, topButton, showArrow, step = STEP } = props;
  const list = useRef<FlatList<Item>>(null);
  const offset = useRef(0);
  const [hasPrevious, setPrevious] = useState(false);
  const [hasNext, setNext] = useState(true);

  const follow = (x: number) => {
    offset.current = x;
    setPrevious(x > 0);
    setNext(x < (widthImageItem + 6) * data.length - getWindowWidth());
  };
  const scroll = (by: number) => list.current?.scrollToOffset({ offset: Math.max(0, offset.current + by) });

  return (
    <View style={styles.row}>
      {title !== "" && (
        <TextPrimary
          accessibilityRole="header"
          fontSize={appDimension.Font.Large}
          fontWeight="600"
          style={styles.title}
        >
          {title}
        </TextPrimary>
      )}
      <View>
        <MyFlatList
          inputRef={list}
          horizontal
          data={data}
          keyExtractor={(_item, index) => String(index)}
          renderItem={({ item, index }) => renderItem(item, index)}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        />
        {showArrow && hasPrevious && <RowArrow direction="previous" top={topButton} onPress={() => scroll(-step)} />}
        {showArrow && hasNext && <RowArrow direction="next" top={topButton} onPress={() => scroll(step)} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: getWindowWidth() },
  title: { margin: appDimension.Spacing.Large, marginRight: 0 },
});
