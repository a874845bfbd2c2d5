import { useEffect, useEffectEvent, useMemo, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppDispatch } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import type { RouteParams } from "../../../routing/Routes";
import {
  addRecentViewProduct,
  getPdpPopularBrands,
  getProductSizeChart,
  getProductStock,
} from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { NearStackTopOnly } from "../../components/base/NearStackTopOnly";
import { webStickyBottomStyle } from "../../components/base/webStickyBottomStyle";
import { useIsIdle } from "../../components/cms/useIsIdle";
import { FreshChatView } from "../../components/feedback/FreshChatView";
import { Loading } from "../../components/feedback/Loading";
import { useProductOptions } from "../../components/product/useProductOptions";
import { BAR_HEIGHT, BottomBar } from "./BottomBar";
import { ColorChoice } from "./ColorChoice";
import { DeliveryNotes } from "./DeliveryNotes";
import { InstallmentOffers } from "./InstallmentOffers";
import { LimitedOffers } from "./LimitedOffers";
import { OptionSheet } from "./OptionSheet";
import { PopularBrands } from "./PopularBrands";
import { ProductDescription } from "./ProductDescription";
import { ProductGallery } from "./ProductGallery";
import { ProductSummary } from "./ProductSummary";
import { reportOption, reportPage } from "./productReports";
import { isSoldOut, productId, productPictures, readSizeChart, type SizeChart } from "./productRules";
import { RecommendationProducts } from "./RecommendationProducts";
import { RelatedProducts } from "./RelatedProducts";
import { SizeChartWindow } from "./SizeChartWindow";
import { usePurchase } from "./usePurchase";

type Props = { product: ProductRecord } & Omit<RouteParams["ProductDetail"], "productItem">;

const NO_CHART: SizeChart = { html: "", brands: [] };

/** Everything about one product. What the page loads beside the record belongs to this product alone. */
export function ProductPage({ product, categoryTitle, screenName }: Props) {
  const [isChartOpen, setChartOpen] = useState(false);
  const ownPictures = useMemo(() => productPictures(product), [product]);
  const options = useProductOptions(product, reportOption);
  const purchase = usePurchase(product, options, { categoryTitle, screenName });
  const isOutOfStock = useIsOutOfStock(product);
  // What stands below the window's edge waits until the shopper has something to look at.
  const isIdle = useIsIdle();
  const soldOut = isSoldOut(product, options.variants, isOutOfStock);

  const chartText = useLoad(getProductSizeChart, productId(product)).data;
  const chart = useMemo(() => (chartText && readSizeChart(chartText)) || NO_CHART, [chartText]);
  useVisit(product, categoryTitle);

  const showChart = () => {
    purchase.dismissSheet();
    setChartOpen(true);
  };
  const openChart = chart.html ? showChart : undefined;
  const bar = (
    <BottomBar
      sizeLabel={options.hasColors ? options.sizeLabel : undefined}
      leadsToCart={purchase.leadsToCart}
      isSoldOut={soldOut}
      onPressSize={purchase.openSheet}
      onPress={purchase.pressButton}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <NearStackTopOnly>
          <ProductGallery product={product} pictures={options.pictures.length > 0 ? options.pictures : ownPictures} />
          <ProductSummary product={product} priced={options.pricedProduct} />
          <ColorChoice product={product} options={options} isSoldOut={soldOut} onOpenChart={openChart} />
          {webStickyBottomStyle && <View style={webStickyBottomStyle}>{bar}</View>}
          {isIdle && (
            <>
              <LimitedOffers product={product} />
              <InstallmentOffers productId={productId(product)} />
              <ProductDescription productItem={product} />
              <DeliveryNotes />
              <RelatedProducts productId={productId(product)} />
              <PopularBrands brands={chart.brands} />
              <RecommendationProducts product={product} />
            </>
          )}
          <View style={styles.end} />
        </NearStackTopOnly>
      </ScrollView>
      {/* The colours begin at the left. */}
      <FreshChatView side="right" marginBottom={BAR_HEIGHT + CHAT_GAP} />
      {!webStickyBottomStyle && bar}
      {purchase.isSheetOpen && (
        <OptionSheet
          options={options}
          isSoldOut={soldOut}
          onConfirm={purchase.confirmSheet}
          onClose={purchase.closeSheet}
          onDismiss={purchase.dismissSheet}
          onOpenChart={openChart}
        />
      )}
      {isChartOpen && <SizeChartWindow html={chart.html} onClose={() => setChartOpen(false)} />}
      <Loading loading={purchase.isAdding} />
    </View>
  );
}

/** The children of a configurable product have their own stock. */
function useIsOutOfStock(product: Props["product"]) {
  const sku = getProductHelper(product).isConfigurableProduct() ? undefined : product.sku;
  const stock = useLoad(getProductStock, sku).data;
  return stock !== undefined && (stock.qty ?? 0) < 0;
}

/** Reports the visit, and lets the back end remember it for a member. */
function useVisit(product: Props["product"], categoryTitle?: string) {
  const dispatch = useAppDispatch();
  const begin = useEffectEvent(() => {
    reportPage(product, categoryTitle);
    dispatch(getPdpPopularBrands());
    if (CustomerHelper.isSignedIn() && product.id) dispatch(addRecentViewProduct(product.id));
  });
  useEffect(() => begin(), []);
}

/** From the bar to the chat, and to the end of the page. */
const [CHAT_GAP, END_GAP] = DeviceHelper.hasNotch() ? [10, 15] : [5, 30];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1 },
  end: { height: BAR_HEIGHT + END_GAP },
});
