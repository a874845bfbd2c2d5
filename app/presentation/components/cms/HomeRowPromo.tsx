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

/** A row of a promotion page. */
export const HomeRowPromo = memo(function HomeRowPromo({ row, layout = DEFAULT_LAYOUT, isFromPromo = false }: Props) {
  const dispatch = useAppDispatch();
  const sale = useAppSelector(selectFlastSaleReducer).data;
  const window = useWindowWidth();
  const [endedAt, setEndedAt] = useState(0);
  const parts = useMemo(
    () => buildPromoRowParts(row, layout, window, getRunningFlashSale(sale, Math.max(endedAt, Date.now()))),
    [row, layout, window, sale, endedAt],
  );
  const endSale = useCallback(() => {
    setEndedAt(Date.now());
    dispatch(getFlashSale());
  }, [dispatch]);

  if (parts.length === 0) return null;
  const background = { backgroundColor: row.options?.background_color || appColor.White };
  return (
    <View style={[!layout.whRatio && styles.row, background]}>
      <RowParts parts={parts} row={row} isFromPromo={isFromPromo} onSaleEnd={endSale} />
    </View>
  );
});

const styles = StyleSheet.create({ row: { alignItems: "center", paddingVertical: 10 } });
