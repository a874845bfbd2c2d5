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
  /** The first sight of a picture is reported even when its like was seen on another page. */
  isFromPromo?: boolean;
  onSaleEnd?: () => void;
};

const DEFAULT_LAYOUT: RowLayout = {};

/** One row of a content page or block. */
export const HomeRow = memo(function HomeRow({ row, layout = DEFAULT_LAYOUT, isFromPromo = false, onSaleEnd }: Props) {
  const recent = useAppSelector((state) => (layout.isRecentProducts ? selectRecentProducts(state) : undefined));
  const recentProducts = recent?.data?.recently_products;
  const window = useWindowWidth();
  // The end of a sale has the row planned anew, without the sale.
  const [endedAt, setEndedAt] = useState(0);
  const parts = useMemo(
    () => buildRowParts(row, layout, { window, now: Math.max(endedAt, Date.now()), recentProducts }),
    [row, layout, window, recentProducts, endedAt],
  );
  const endSale = useCallback(() => {
    setEndedAt(Date.now());
    onSaleEnd?.();
  }, [onSaleEnd]);
  if (parts.length === 0) return recent?.isFetching && !recent.data ? <RecentProductsPlaceholder /> : null;
  return (
    <View
      style={[
        styles.row,
        layout.isDynamicBlock && styles.joined,
        { backgroundColor: row.options?.background_color || appColor.White },
      ]}
    >
      <RowParts parts={parts} row={row} isFromPromo={isFromPromo} onSaleEnd={endSale} />
    </View>
  );
});

/** Keeps the rows below in their place. Guests have no such products. */
const RecentProductsPlaceholder = () => (useSignedIn() ? <ProductStripPlaceholder /> : null);

const styles = StyleSheet.create({
  row: { alignItems: "center", marginBottom: 16 },
  joined: { marginBottom: 0 },
});
