import { memo, useCallback, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { getRunningFlashSale } from "../../../domain/catalog/flashSale";
import { getFlashSale, selectFlastSaleReducer } from "../../../state/home";
import { appColor } from "../../../theme/appColor";
import { useWindowWidth } from "../base/windowSize";
import { buildPromoRowParts, type PromoRowLayout } from "./buildPromoRowParts";
import { RowParts } from "./RowParts";

type Props = {
  row: PageNode;
  layout?: PromoRowLayout;
  isFromPromo?: boolean;
};

const DEFAULT_LAYOUT: PromoRowLayout = {};

export const HomeRowPromo = memo(function HomeRowPromo({ row, layout = DEFAULT_LAYOUT, isFromPromo = false }: Props) {
  const dispatch = useAppDispatch();
  const saleRecord = useAppSelector(selectFlastSaleReducer).data;
  const windowWidth = useWindowWidth();
  const [endedSaleCount, setEndedSaleCount] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when a sale ends, the row must be built again without it.
  const parts = useMemo(
    () => buildPromoRowParts(row, layout, windowWidth, getRunningFlashSale(saleRecord, Date.now())),
    [row, layout, windowWidth, saleRecord, endedSaleCount],
  );
  const endSale = useCallback(() => {
    setEndedSaleCount((count) => count + 1);
    dispatch(getFlashSale());
  }, [dispatch]);

  if (parts.length === 0) return null;
  const background = { backgroundColor: row.options?.background_color || appColor.White };
  const isPadded = layout.whRatio === undefined;
  return (
    <View style={[isPadded && styles.padded, background]}>
      <RowParts parts={parts} row={row} reportOncePer={isFromPromo ? "view" : "visit"} onSaleEnd={endSale} />
    </View>
  );
});

const styles = StyleSheet.create({ padded: { alignItems: "center", paddingVertical: 10 } });
