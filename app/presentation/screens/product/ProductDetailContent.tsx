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
import { useHasAppBeenIdle } from "../../components/cms/useHasAppBeenIdle";
import { FreshChatView } from "../../components/feedback/FreshChatView";
import { Loading } from "../../components/feedback/Loading";
import { useProductOptions } from "../../components/product/useProductOptions";
import { AddToCartBar, BAR_HEIGHT } from "./AddToCartBar";
import { ColorChoice } from "./ColorChoice";
import { DeliveryAndPaymentInfo } from "./DeliveryAndPaymentInfo";
import { InstallmentOffers } from "./InstallmentOffers";
import { LimitedOffers } from "./LimitedOffers";
import { OptionSheet } from "./OptionSheet";
import { PopularBrands } from "./PopularBrands";
import { ProductDescription } from "./ProductDescription";
import { ProductGallery } from "./ProductGallery";
import { ProductReviews } from "./ProductReviews";
import { ProductTitleAndPrice } from "./ProductTitleAndPrice";
import { reportOptionSelected, reportProductView } from "./productReports";
import { getProductId, getProductImageUrls, isProductSoldOut, parseSizeChartAndBrands } from "./productRules";
import { RecommendationProducts } from "./RecommendationProducts";
import { RelatedProducts } from "./RelatedProducts";
import { SizeChartModal } from "./SizeChartModal";
import { useAddToCart } from "./useAddToCart";

type Props = { product: ProductRecord } & Omit<RouteParams["ProductDetail"], "productItem">;

export function ProductDetailContent({ product, color, categoryTitle, screenName }: Props) {
  const [isChartOpen, setChartOpen] = useState(false);
  const productPictures = useMemo(() => getProductImageUrls(product), [product]);
  const options = useProductOptions(product, { onChoice: reportOptionSelected, pickedColor: color });
  const purchase = useAddToCart(product, options, { categoryTitle, screenName });
  // Only the variants of a configurable product have a stock.
  const stockSku = getProductHelper(product).isConfigurableProduct() ? undefined : product.sku;
  const stock = useLoad(getProductStock, stockSku).data;
  // Render the content below the visible area only when the application is idle, so that the product appears sooner.
  const isIdle = useHasAppBeenIdle();
  const isSoldOut = isProductSoldOut(product, options.variants, stock);
  const pictures = options.pictures.length > 0 ? options.pictures : productPictures;

  const chartText = useLoad(getProductSizeChart, getProductId(product)).data;
  const { sizeChartHtml, popularBrands } = useMemo(() => parseSizeChartAndBrands(chartText), [chartText]);
  useRecordViewAndLoadBrands(product, categoryTitle);

  const openChart = () => {
    purchase.closeSheet();
    setChartOpen(true);
  };
  const onOpenSizeChart = sizeChartHtml ? openChart : undefined;
  const addToCartBar = (
    <AddToCartBar
      sizeLabel={options.hasSizes ? options.sizeLabel : undefined}
      isAddedToCart={purchase.isAddedToCart}
      isSoldOut={isSoldOut}
      onPressSize={purchase.openSheet}
      onPressCartButton={purchase.addOrOpenCart}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <NearStackTopOnly>
          <ProductGallery product={product} pictures={pictures} />
          <ProductTitleAndPrice product={product} pricedProduct={options.pricedProduct} />
          <ColorChoice options={options} isSoldOut={isSoldOut} onOpenSizeChart={onOpenSizeChart} />
          {/* In browsers, the bar comes before the sections below, so that the Tab key reaches the bar first. */}
          {webStickyBottomStyle && <View style={webStickyBottomStyle}>{addToCartBar}</View>}
          {isIdle && (
            <>
              <LimitedOffers product={product} />
              <InstallmentOffers productId={getProductId(product)} />
              <ProductDescription productItem={product} />
              <ProductReviews productId={getProductId(product)} />
              <DeliveryAndPaymentInfo />
              <RelatedProducts productId={getProductId(product)} />
              <PopularBrands brands={popularBrands} />
              <RecommendationProducts product={product} />
            </>
          )}
          <View style={styles.end} />
        </NearStackTopOnly>
      </ScrollView>
      {/* The chat button is on the right, because it would cover the first colours on the left. */}
      <FreshChatView side="right" marginBottom={BAR_HEIGHT + SPACE_BELOW_CHAT_BUTTON} />
      {!webStickyBottomStyle && addToCartBar}
      {purchase.isSheetOpen && (
        <OptionSheet
          options={options}
          isSoldOut={isSoldOut}
          onConfirm={purchase.confirmSheet}
          onPressCloseButton={purchase.closeSheetAndForgetAddedItem}
          onClose={purchase.closeSheet}
          onOpenSizeChart={onOpenSizeChart}
        />
      )}
      {isChartOpen && <SizeChartModal html={sizeChartHtml} onClose={() => setChartOpen(false)} />}
      <Loading loading={purchase.isAdding} />
    </View>
  );
}

function useRecordViewAndLoadBrands(product: ProductRecord, categoryTitle?: string) {
  const dispatch = useAppDispatch();
  const recordView = useEffectEvent(() => {
    reportProductView(product, categoryTitle);
    // Refreshes the brands in the Redux state, which no screen reads yet. This screen gets them with the size chart.
    dispatch(getPdpPopularBrands());
    if (CustomerHelper.isSignedIn() && product.id) dispatch(addRecentViewProduct(product.id));
  });
  useEffect(() => recordView(), []);
}

const hasNotch = DeviceHelper.hasNotch();
const SPACE_BELOW_CHAT_BUTTON = hasNotch ? 10 : 5;
const SPACE_BELOW_CONTENT = hasNotch ? 15 : 30;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1 },
  end: { height: BAR_HEIGHT + SPACE_BELOW_CONTENT },
});
