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
  /** Where the arrows stand. */
  topButton: DimensionValue;
  showArrow: boolean;
  /** How far an arrow moves the row. */
  step?: number;
};

const STEP = getWindowWidth() / 4 + appDimension.Spacing.Large;

/** A row of products to swipe through, with a title and arrows. */
export function SuggestProduct<Item>(props: Props<Item>) {
  const { title, data, renderItem, topButton, showArrow, step = STEP } = props;
  const list = useRef<FlatList<Item>>(null);
  const place = useRef({ offset: 0, length: 0 });
  const [hasPrevious, setPrevious] = useState(false);
  const [hasNext, setNext] = useState(false);

  const follow = (change: Partial<typeof place.current>) => {
    const { offset, length } = Object.assign(place.current, change);
    setPrevious(offset > 0);
    setNext(length - offset > getWindowWidth() + 1);
  };
  const scroll = (by: number) => list.current?.scrollToOffset({ offset: Math.max(0, place.current.offset + by) });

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
          onContentSizeChange={(length) => follow({ length })}
          onScroll={({ nativeEvent }) => follow({ offset: nativeEvent.contentOffset.x })}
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
