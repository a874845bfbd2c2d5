import { StyleSheet, View } from "react-native";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import { getPromotionTexts } from "../../../domain/catalog/getPromotionTexts";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../../components/base/Heading";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { TextPrimary } from "../../components/base/TextPrimary";
import { OldPrice } from "../../components/product/OldPrice";
import { useCatalogueText } from "../../components/product/useCatalogueText";

type Props = { product: ProductRecord; pricedProduct: ProductRecord };

/** `pricedProduct` is the variant that was selected last, or the product itself. */
export function ProductTitleAndPrice({ product, pricedProduct }: Props) {
  // The brand's name may come from the catalogue attributes. When they have loaded, this hook reads the name again.
  const brand = useCatalogueText(() => product.brand_name || getProductHelper(product).getBrand());
  return (
    <View style={styles.summary}>
      <Promotions texts={getPromotionTexts(product)} />
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700" style={styles.brand}>
        {brand}
      </TextPrimary>
      <Heading fontWeight="400" style={styles.name}>
        {product.name}
      </Heading>
      <Price product={pricedProduct} />
    </View>
  );
}

function Promotions({ texts }: { texts: string[] }) {
  if (texts.length === 0) return null;
  return (
    <HorizontalScrollView contentContainerStyle={styles.promotions}>
      {texts.map((text) => (
        <View key={text} style={styles.promotion}>
          <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="700" color={appColor.White}>
            {text}
          </TextPrimary>
        </View>
      ))}
    </HorizontalScrollView>
  );
}

/** Only reduced cart items have `discount_percent`. The screen shows them until the complete product is loaded. */
const getPriceHelper = (item: ProductRecord) =>
  item.discount_percent ? new CartItemHelper(item) : getProductHelper(item);

function Price({ product }: { product: ProductRecord }) {
  // For example "Rp 200.000", "Rp 150.000" and "25%".
  const { basePrice, specialPrice, discountPercent } = getPriceHelper(product);
  const isReduced = Number.parseInt(discountPercent, 10) > 0;
  const discountLabel = `-${discountPercent}`;
  return (
    <>
      <TextPrimary
        fontSize={appDimension.Font.LargeX}
        fontWeight="700"
        color={isReduced ? appColor.Hex.HexE1001E : appColor.Black}
        style={styles.price}
      >
        {isReduced ? specialPrice : basePrice}
      </TextPrimary>
      {isReduced && (
        <View style={styles.oldPrice}>
          <OldPrice price={basePrice} fontSize={appDimension.Font.Medium} />
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" color={appColor.Hex.HexE1001E}>
            {discountLabel}
          </TextPrimary>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  summary: { paddingHorizontal: appDimension.Spacing.Large, paddingBottom: appDimension.Spacing.Medium },
  promotions: { gap: appDimension.Spacing.TinyX, marginBottom: appDimension.Spacing.Medium },
  promotion: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12, backgroundColor: appColor.Black },
  // Reserves space for the brand's name, which can load later than the product.
  brand: { minHeight: 20, lineHeight: 20 },
  name: { lineHeight: 23, color: appColor.Hex.Hex333333 },
  price: { marginTop: appDimension.Spacing.Small, lineHeight: 26 },
  oldPrice: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Small },
});
