import { type Ref, useMemo } from "react";
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  StyleSheet,
  View,
} from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { ErrorBoundary } from "../feedback/ErrorBoundary";

type Props<Item> = FlatListProps<Item> & {
  separatorType?: "line" | "space";
  separatorSize?: number;
  isLoadMore?: boolean;
  initNumRender?: number;
  inputRef?: Ref<FlatList<Item>>;
};

/** A `FlatList` with common defaults. If a row can't be rendered, only this row disappears. */
export function MyFlatList<Item>(props: Props<Item>) {
  const { separatorType, separatorSize, isLoadMore = false, initNumRender, inputRef, renderItem, ...rest } = props;
  // Memoized, because a new function would make the list render all its rows again.
  const renderRow = useMemo(
    () =>
      renderItem &&
      ((row: ListRenderItemInfo<Item>) => <ErrorBoundary resetKey={row.item}>{renderItem(row)}</ErrorBoundary>),
    [renderItem],
  );
  return (
    <FlatList
      ref={inputRef}
      style={styles.list}
      // `HorizontalScrollView` explains why.
      scrollsToTop={!rest.horizontal}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      initialNumToRender={initNumRender || 6}
      maxToRenderPerBatch={6}
      onEndReachedThreshold={0.6}
      ItemSeparatorComponent={renderSeparator(separatorType, separatorSize)}
      ListFooterComponent={isLoadMore ? loadMoreSpinner : undefined}
      {...rest}
      renderItem={renderRow}
    />
  );
}

function renderSeparator(type: Props<never>["separatorType"], size?: number) {
  if (type === "line") return <View style={[styles.line, { height: size ?? 1 }]} />;
  if (type === "space") return <View style={{ height: size ?? appDimension.Spacing.Large }} />;
  return undefined;
}

const styles = StyleSheet.create({
  list: { width: "100%" },
  line: { width: "100%", backgroundColor: appColor.Hex.Hex717272 },
  loadMore: { width: "100%", padding: appDimension.Spacing.Medium },
});

const loadMoreSpinner = (
  <View style={styles.loadMore}>
    <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />
  </View>
);
