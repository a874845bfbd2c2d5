import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper, type ProductHelper } from "../../../domain/catalog/ProductHelper";
import { decodeHtmlEntities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer, type ImageRendererProps } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { getOldPriceLabel, OldPrice } from "./OldPrice";
import { ProductBadge } from "./ProductBadge";
import { ProductColor, splitColorsForCard } from "./ProductColor";
import { useCatalogueText } from "./useCatalogueText";
import { WishlistIcon } from "./WishlistIcon";

type Props = {
  product: ProductRecord;
  marginLeft?: number;
  /** Number of text lines to reserve below the price, see `getMaxLinesBelowPrice`. */
  reservedLines?: number;
  priority?: ImageRendererProps["priority"];
  onPress?(product: ProductRecord): void;
};

/** Unlike `getProductBadgeText`, also finds a label that isn't the first one. */
function findBadgeText({ extension_attributes }: ProductRecord): string | undefined {
  const label = extension_attributes?.product_labels?.find(
    ({ priority, name }) => Number(priority) === 1 && name !== "Discount Percent",
  );
  return label?.name && decodeHtmlEntities(label.name);
}

/**
 * Returns how many lines to reserve below the prices of a row, so that the row keeps its height when more cards are
 * rendered.
 */
export function getMaxLinesBelowPrice(products: readonly ProductRecord[]): number {
  const lineCounts = products.map((product) => {
    const { hasDiscount, promotionTitle } = getProductHelper(product);
    return Number(hasDiscount) + Number(promotionTitle !== "");
  });
  return Math.max(0, ...lineCounts);
}

/** The card for horizontal lists. Grids use `ProductItem`. */
export const HomeProductItemView = memo(function HomeProductItemView(props: Props) {
  const { product, marginLeft = 0, reservedLines = 0, priority, onPress } = props;
  const helper = getProductHelper(product);
  const brand = useCatalogueText(() => helper.getBrand());
  const badge = findBadgeText(product);
  const { shownColors, moreColorsText } = splitColorsForCard(helper.color);
  const price = helper.specialPriceNumber > 0 ? helper.specialPrice : helper.basePrice;
  const oldPrice = helper.hasDiscount && `${getOldPriceLabel(helper.basePrice)} -${helper.discountPercent}`;
  // Screen readers pause at each comma.
  const texts = [badge, brand, product.name, price, oldPrice, helper.promotionTitle];
  const accessibilityLabel = texts.filter(Boolean).join(", ");
  return (
    <View style={[styles.card, { marginLeft }]}>
      <Touchable accessibilityLabel={accessibilityLabel} pressedOpacity={1} onPress={() => onPress?.(product)}>
        <ImageRenderer
          source={helper.imageUrl || appImage.ImageLogo.LogoGrayPng}
          style={styles.image}
          resizeMode="cover"
          priority={priority}
        />
        {badge && <ProductBadge text={badge.toUpperCase()} fontWeight="400" style={styles.badge} />}
        <View style={styles.colors}>
          {shownColors.map(({ value_index }) => (
            <ProductColor key={value_index} colorId={String(value_index)} />
          ))}
          {moreColorsText && <TextPrimary numberOfLines={2}>{moreColorsText}</TextPrimary>}
        </View>
        <View style={styles.texts}>
          <TextPrimary numberOfLines={1} fontWeight="600" style={styles.brand}>
            {brand}
          </TextPrimary>
          <TextPrimary numberOfLines={1} color={appColor.Hex.Hex717272}>
            {product.name}
          </TextPrimary>
          <TextPrimary fontWeight="600" color={helper.hasDiscount ? appColor.Hex.HexEB0029 : appColor.Black}>
            {price}
          </TextPrimary>
          <BelowPrice helper={helper} reservedLines={reservedLines} />
        </View>
      </Touchable>
      <WishlistIcon product={product} size={20} style={styles.heart} />
    </View>
  );
});

function BelowPrice({ helper, reservedLines }: { helper: ProductHelper; reservedLines: number }) {
  const { hasDiscount, basePrice, promotionTitle } = helper;
  const discount = `-${helper.discountPercent}`;
  return (
    <View style={{ minHeight: reservedLines * SMALL_LINE_HEIGHT }}>
      {hasDiscount && (
        <View style={styles.before}>
          <OldPrice price={basePrice} style={styles.small} />
          <TextPrimary color={appColor.Hex.HexEF3354} style={styles.small}>
            {discount}
          </TextPrimary>
        </View>
      )}
      {promotionTitle !== "" && (
        <TextPrimary numberOfLines={1} color={appColor.Hex.HexEB0029} style={styles.small}>
          {promotionTitle}
        </TextPrimary>
      )}
    </View>
  );
}

const IMAGE_HEIGHT = 190;
const SMALL_LINE_HEIGHT = 16;
const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  card: {
    width: 150,
    marginRight: 15,
    marginBottom: Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.12)",
  },
  image: { width: 150, height: IMAGE_HEIGHT, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  badge: { top: Medium, backgroundColor: appColor.Black },
  // Products without colours keep this space, so that the texts of a row are aligned.
  colors: { flexDirection: "row", alignItems: "center", height: 24, marginTop: Large, marginLeft: Large },
  heart: { position: "absolute", top: IMAGE_HEIGHT + Large + 2, right: 3 + Small },
  texts: { paddingHorizontal: Large, paddingTop: 4, paddingBottom: Medium },
  // The brand can be loaded later than the product. Reserve its line, so that the other texts don't move.
  brand: { minHeight: 18, lineHeight: 18 },
  before: { flexDirection: "row", flexWrap: "wrap", columnGap: 4 },
  small: { fontSize: appDimension.Font.Tiny, lineHeight: SMALL_LINE_HEIGHT },
});
