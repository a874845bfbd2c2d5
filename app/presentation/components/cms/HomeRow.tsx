import { memo, useCallback, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { selectRecentProducts } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { useSignedIn } from "../base/useSignedIn";
import { useWindowWidth } from "../base/windowSize";
import { buildRowParts, type RowLayout } from "./buildRowParts";
import { ProductStripPlaceholder } from "./ProductStripPlaceholder";
import { RowParts } from "./RowParts";

type Props = {
  row: PageNode;
  layout?: RowLayout;
  isFromPromo?: boolean;
  onSaleEnd?: () => void;
};

const DEFAULT_LAYOUT: RowLayout = {};

export const HomeRow = memo(function HomeRow({ row, layout = DEFAULT_LAYOUT, isFromPromo = false, onSaleEnd }: Props) {
  const recentProductsState = useAppSelector((state) =>
    layout.isRecentProducts ? selectRecentProducts(state) : undefined,
  );
  const recentProducts = recentProductsState?.data?.recently_products;
  const windowWidth = useWindowWidth();
  const [endedSaleCount, setEndedSaleCount] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when a sale ends, the row must be built again without it.
  const parts = useMemo(
    () => buildRowParts(row, layout, { windowWidth, now: Date.now(), recentProducts }),
    [row, layout, windowWidth, recentProducts, endedSaleCount],
  );
  const endSale = useCallback(() => {
    setEndedSaleCount((count) => count + 1);
    onSaleEnd?.();
  }, [onSaleEnd]);
  if (parts.length === 0) {
    const isLoading = recentProductsState?.isFetching && !recentProductsState.data;
    return isLoading ? <RecentProductsPlaceholder /> : null;
  }
  return (
    <View
      style={[
        styles.row,
        layout.isDynamicBlock && styles.withoutMargin,
        { backgroundColor: row.options?.background_color || appColor.White },
      ]}
    >
      <RowParts parts={parts} row={row} reportOncePer={isFromPromo ? "view" : "visit"} onSaleEnd={endSale} />
    </View>
  );
});

const RecentProductsPlaceholder = () => (useSignedIn() ? <ProductStripPlaceholder /> : null);

const styles = StyleSheet.create({
  row: { alignItems: "center", marginBottom: 16 },
  withoutMargin: { marginBottom: 0 },
});
