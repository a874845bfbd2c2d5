import type { ReactElement } from "react";
import { ActivityIndicator, type FlatListProps, StyleSheet, View } from "react-native";
import type { PagedItems } from "../../../data/usePages";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { EmptyView } from "../feedback/EmptyView";
import { ErrorView } from "../feedback/ErrorView";
import { MyFlatList } from "./MyFlatList";
import { PullToRefresh } from "./PullToRefresh";
import { TextButton } from "./TextButton";
import { usePullToRefresh } from "./usePullToRefresh";

type Props<Item> = Omit<FlatListProps<Item>, "data" | "onEndReached" | "ListFooterComponent" | "ListEmptyComponent"> & {
  pages: PagedItems<Item>;
  placeholder?: ReactElement;
};

export function PagedList<Item>({ pages, placeholder = spinner, ...list }: Props<Item>) {
  const { items, isLoading, error, isEnd, loadMore, reload } = pages;
  const pull = usePullToRefresh({ isLoading, error, onRefresh: reload });
  if (items.length === 0) {
    if (isLoading) return placeholder;
    return error ? <ErrorView onRetry={reload} /> : <EmptyView />;
  }
  return (
    <MyFlatList
      data={items}
      refreshControl={<PullToRefresh {...pull} />}
      onEndReached={loadMore}
      {...list}
      ListFooterComponent={
        isEnd ? undefined : <ListEnd isLoading={isLoading} hasFailed={error !== undefined} onRetry={loadMore} />
      }
    />
  );
}

type EndProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void };

/** The height is fixed, because a list calls `onEndReached` again whenever the height of its content changes. */
const ListEnd = ({ isLoading, hasFailed, onRetry }: EndProps) => (
  <View style={styles.end}>
    {isLoading && spinner}
    {!isLoading && hasFailed && <TextButton title={getString("tryAgain")} onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  end: { height: 72, alignItems: "center", justifyContent: "center" },
  spinner: { flex: 1, alignSelf: "center" },
});

const spinner = <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} style={styles.spinner} />;
