import type { ReactElement } from "react";
import { FlatList, StyleSheet } from "react-native";
import type { ProductLabelItemModel } from "../../../domain/Listing";
import type { Product } from "../../../domain/Product";
import { CARD_HEIGHT, CARDS_IN_ROW, ProductItem } from "../../components/ProductItem";
import { appDimension } from "../../theme/appDimension";

type Props = {
  products: Product[];
  productLabels: readonly ProductLabelItemModel[];
  categoryTitle?: string;
  screenName?: string;
  categoryGA: string;
  header: ReactElement;
  footer: ReactElement;
  onRefresh: () => void;
};

const ROW_HEIGHT = CARD_HEIGHT + 16;
/** In view when the listing opens. */
const FIRST_PRODUCTS = 4;

/** The products in rows. Only those near the window are drawn, and a row that is drawn is not drawn again. */
export function ProductGrid({ products, header, footer, onRefresh, ...list }: Props) {
  return (
    <FlatList
      data={products}
      numColumns={CARDS_IN_ROW}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => <ProductItem item={item} isFirst={index < FIRST_PRODUCTS} {...list} />}
      // The header shifts the rows by less than what is drawn ahead.
      getItemLayout={(_products, row) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * row, index: row })}
      initialNumToRender={3}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={10}
      windowSize={5}
      columnWrapperStyle={styles.row}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      refreshing={false}
      onRefresh={onRefresh}
    />
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, justifyContent: "space-between", paddingHorizontal: appDimension.Spacing.LargeXX },
});
