import { memo, useDeferredValue, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GAEventAction, GAEventCategory } from "../../../config/analyticsConstants";
import { getProductBadgeText } from "../../../domain/catalog/getProductBadgeText";
import { getPromotionTexts } from "../../../domain/catalog/getPromotionTexts";
import type { Product } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { GTMHelper } from "../../../integrations/GTMHelper";
import { fontScale } from "../../../platform/fontScale";
import { NavigationController } from "../../../routing/NavigationController";
import { type RouteParamList, Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../base/BaseText";
import { HorizontalScrollView } from "../base/HorizontalScrollView";
import { ImageRenderer } from "../base/ImageRenderer";
import { Touchable } from "../base/Touchable";
import { getSearchAnalyticsName } from "../listing/listingReports";
import { keepListingOnNextReturn } from "../listing/useOnListingVisit";
import { ProductBadge } from "./ProductBadge";
import { ProductColor, splitColorsForCard } from "./ProductColor";
import { ProductPrice } from "./ProductPrice";
import { ProductSku } from "./ProductSku";
import { useCatalogueText } from "./useCatalogueText";
import { WishlistIcon } from "./WishlistIcon";

type Props = Pick<RouteParamList["ProductDetail"], "categoryTitle" | "screenName"> & {
  item: Product;
  /** Name of the list in analytics. Search results report their keyword instead. */
  categoryGA?: string;
  keywordSearch?: string;
  isInitiallyVisible?: boolean;
};

const OPTIONS_HEIGHT = 44;
const TEXTS_HEIGHT = 120 * fontScale;
export const HEIGHT_BELOW_PICTURE = OPTIONS_HEIGHT + TEXTS_HEIGHT;

/** The card for grids, which decide how large it is. Horizontal lists use `HomeProductItemView`. */
export const ProductItem = memo(function ProductItem({ item, isInitiallyVisible, ...list }: Props) {
  const helper = getProductHelper(item);
  const badge = getProductBadgeText(item);
  const isSoldOut = hasNoOptions(item);
  const brand = useCatalogueText(() => helper.getBrand());
  // The buttons take half of the rendering time. Rendering them later keeps scrolling smooth.
  const showsButtons = useDeferredValue(true, false);
  const [chosenColor, setChosenColor] = useState<string>();
  return (
    <View style={styles.card}>
      <Touchable pressedOpacity={0.9} style={styles.product} onPress={() => openProduct(item, list, chosenColor)}>
        <ImageRenderer
          source={helper.imageUrl || appImage.ImageLogo.LogoGrayPng}
          style={styles.image}
          resizeMode="cover"
          priority={isInitiallyVisible ? "high" : undefined}
        />
        {badge && <ProductBadge text={badge} />}
        <View style={styles.texts}>
          <ProductSku brand={brand} />
          <BaseText numberOfLines={1} style={styles.name}>
            {item.name}
          </BaseText>
          {isSoldOut ? (
            <BaseText style={styles.soldOut}>{getString("outOfStock")}</BaseText>
          ) : (
            <ProductPrice productHelper={helper} discount={item.extension_attributes.coupon_item_label} />
          )}
          <Promotions item={item} />
        </View>
      </Touchable>
      {showsButtons && (
        <View style={styles.options}>
          <Colors item={item} chosenId={chosenColor} onChoose={setChosenColor} />
          <WishlistIcon product={item} size={20} icon={appImage.Icons.NewHeart} style={styles.heart} />
        </View>
      )}
    </View>
  );
});

type ColorsProps = { item: Product; chosenId?: string; onChoose: (id?: string) => void };

/** A selected colour is marked, and preselected when the product opens. The card keeps its picture. */
function Colors({ item, chosenId, onChoose }: ColorsProps) {
  const { shownColors, moreColorsText } = splitColorsForCard(getProductHelper(item).color);

  const toggleColor = (id: string, label: string) => {
    GTMGateway.sendNonEnhanceEcommItemEvent({
      category: GAEventCategory.ProductListPage,
      action: GAEventAction.ColorClick,
      label: `${item.name} - ${label}`,
      screen: "Product Listing Screen",
    });
    onChoose(id === chosenId ? undefined : id);
  };

  return (
    <>
      {shownColors.map(({ value_index }) => (
        <ProductColor
          key={value_index}
          colorId={String(value_index)}
          borderWidth={String(value_index) === chosenId ? 1 : 0}
          onPress={toggleColor}
        />
      ))}
      {moreColorsText && <BaseText style={styles.moreColors}>{moreColorsText}</BaseText>}
    </>
  );
}

/** For example "Diskon 20%, Gratis Ongkir + 2". */
function Promotions({ item }: { item: Product }) {
  const texts = getPromotionTexts(item);
  if (texts.length === 0) return null;
  const hiddenCount = texts.length - 2;
  const summary = texts.slice(0, 2).join(", ") + (hiddenCount > 0 ? ` + ${hiddenCount}` : "");
  return (
    <HorizontalScrollView style={styles.promotions}>
      <BaseText style={styles.promotion}>{summary}</BaseText>
    </HorizontalScrollView>
  );
}

/** A configurable product without options can't be bought. */
const hasNoOptions = ({ type_id, extension_attributes }: Product) =>
  type_id === "configurable" && extension_attributes.configurable_product_options.length === 0;

function openProduct(item: Product, list: Omit<Props, "item">, color?: string) {
  const { categoryTitle = "", screenName, categoryGA: analyticsName = "", keywordSearch } = list;
  keepListingOnNextReturn();
  GTMGateway.sendEnhanceEcommItemEvent({
    items: GTMHelper.createListParamsEE([item]),
    screen: GAEventCategory.SearchResult,
    list: keywordSearch ? getSearchAnalyticsName(keywordSearch) : analyticsName,
    action: "tapped",
  });
  NavigationController.push(Routes.ProductDetail, { productItem: item, color, categoryTitle, screenName });
}

const { Font } = appDimension;

const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: 16,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 6px rgba(0, 0, 0, 0.12)",
  },
  product: { flex: 1 },
  image: { flex: 1, width: "100%", borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  // A button must not contain other buttons, so the options overlay the product's button instead of being inside it.
  options: {
    position: "absolute",
    bottom: TEXTS_HEIGHT,
    left: 0,
    right: 0,
    height: OPTIONS_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: 8,
    paddingRight: 4,
    pointerEvents: "box-none",
  },
  moreColors: { fontSize: Font.Tiny, color: appColor.Black },
  heart: { marginLeft: "auto" },
  texts: { height: TEXTS_HEIGHT, marginTop: OPTIONS_HEIGHT, paddingLeft: 10, paddingRight: 6 },
  name: { fontSize: Font.Tiny, lineHeight: 16, color: appColor.Black },
  soldOut: {
    marginTop: 8,
    fontSize: Font.Mini,
    fontWeight: "700",
    textTransform: "uppercase",
    color: appColor.Hex.Hex717272,
  },
  promotions: { marginTop: 8, flexGrow: 0 },
  promotion: { fontSize: Font.Mini, lineHeight: 12, fontWeight: "600", color: appColor.Black },
});
