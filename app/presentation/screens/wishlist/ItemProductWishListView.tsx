import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import { getProductBadgeText } from "../../../domain/catalog/getProductBadgeText";
import type { Product, ProductOptionValue } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { getAvailableOptions, preselectSingleOptions } from "../../../domain/catalog/productOptions";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getChildrenProducts } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { getCardButtonLabelProps } from "../../components/base/getCardButtonLabelProps";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { ProductBadge } from "../../components/product/ProductBadge";
import { ProductColor } from "../../components/product/ProductColor";
import { ProductPrice } from "../../components/product/ProductPrice";
import { ProductSize } from "../../components/product/ProductSize";
import { useCatalogueText } from "../../components/product/useCatalogueText";
import { useColorPictures } from "../../components/product/useProductOptions";
import { WishlistIcon } from "../../components/product/WishlistIcon";

type Props = {
  product: Product;
  cardsInRow: number;
  /** True while the member selects products to remove. */
  isSelecting: boolean;
  isSelected: boolean;
  onToggle: () => void;
  /** Undefined until the member has tapped a colour, and empty after a second tap on the same colour. */
  pickedColor?: string;
  onPickColor: (id: string) => void;
  onBuy: (color: string) => void;
};

const MAX_COLORS = 3;
/** Leaves space for the margins of the card and the grid. */
const SPACE_BESIDE_CARD = 21;

export function ItemProductWishListView(props: Props) {
  const { product, cardsInRow, isSelecting, isSelected, onToggle, pickedColor, onPickColor, onBuy } = props;
  const helper = getProductHelper(product);
  const { variants, chosenColor, picture } = useChosenColor(product, pickedColor);
  const { availability, colors, sizes } = getOptionsInStock(product, variants);
  const brand = useCatalogueText(() => helper.getBrand());
  const hiddenColorCount = colors.length - MAX_COLORS;
  const moreColors = `+${hiddenColorCount} ${getString("warnaLain")}`;
  const visibleBadge = isSelecting ? undefined : getProductBadgeText(product, "name");
  const textColor = isSelecting ? appColor.Hex.HexBFBFBF : appColor.Black;
  const width = useWindowWidth() / cardsInRow - SPACE_BESIDE_CARD;
  const openProduct = () =>
    NavigationController.navigate(Routes.ProductDetail, { productItem: product, color: pickedColor });

  return (
    <View style={[styles.card, { width }]}>
      <Touchable
        accessibilityRole={isSelecting ? "checkbox" : "button"}
        accessibilityLabel={visibleBadge ? `${visibleBadge}, ${product.name}` : product.name}
        aria-checked={isSelecting ? isSelected : undefined}
        pressedOpacity={0.9}
        onPress={isSelecting ? onToggle : openProduct}
      >
        <ImageRenderer
          source={picture || helper.imageUrl || appImage.ImageLogo.LogoGrayPng}
          style={[styles.image, { width, height: (width / 3) * 4 }]}
          resizeMode="cover"
        />
        {visibleBadge && <ProductBadge text={visibleBadge} />}
        {isSelecting && (
          <View style={styles.overlay}>
            <View style={styles.checkbox}>{isSelected && <appImage.Icons.CheckSVG width={14} height={14} />}</View>
          </View>
        )}
      </Touchable>
      <View style={styles.brand}>
        <TextPrimary numberOfLines={1} fontWeight="600" color={textColor} style={styles.brandName}>
          {brand}
        </TextPrimary>
        {!isSelecting && <WishlistIcon product={product} size={18} style={styles.heart} />}
      </View>
      <TextPrimary numberOfLines={2} color={textColor} style={styles.name} onPress={openProduct}>
        {product.name}
      </TextPrimary>
      {availability === "withoutOptions" ? (
        <TextPrimary fontSize={appDimension.Font.Mini} fontWeight="700" color={appColor.Hex.Hex717272}>
          {getString("outOfStock").toUpperCase()}
        </TextPrimary>
      ) : (
        <ProductPrice
          productHelper={helper}
          selectToRemove={isSelecting}
          discount={product.extension_attributes.coupon_item_label}
        />
      )}
      {availability === "soldOut" && (
        <TextPrimary fontWeight="700" color={appColor.Hex.HexE1001E}>
          {getString("soldOut")}
        </TextPrimary>
      )}
      {availability === "available" && (
        <>
          {sizes.length > 0 && <SizeList sizes={sizes} color={textColor} />}
          <View style={styles.options}>
            {colors.slice(0, MAX_COLORS).map(({ value_index }) => (
              <ProductColor
                key={value_index}
                colorId={String(value_index)}
                selectToRemove={isSelecting}
                borderWidth={String(value_index) === chosenColor ? 1 : 0}
                borderColor={textColor}
                onPress={isSelecting ? undefined : (id) => onPickColor(id === chosenColor ? "" : id)}
              />
            ))}
            <Touchable
              {...getCardButtonLabelProps(getString("beli"), product.name)}
              disabled={isSelecting}
              ignoresStrayTaps
              hitSlop={10}
              style={[styles.buy, { backgroundColor: textColor }]}
              onPress={() => onBuy(chosenColor)}
            >
              <TextPrimary fontWeight="700" color={appColor.White}>
                {getString("beli")}
              </TextPrimary>
            </Touchable>
          </View>
        </>
      )}
      {hiddenColorCount > 0 && <TextPrimary color={textColor}>{moreColors}</TextPrimary>}
    </View>
  );
}

function useChosenColor(product: Product, pickedColor?: string) {
  // The wishlist can lack the variants. Load them when the shopper picks a colour, because they contain its pictures.
  const { configurable_products } = product.extension_attributes;
  const skuToLoad = pickedColor && configurable_products.length === 0 ? product.sku : undefined;
  const { data: variants = configurable_products } = useLoad(getChildrenProducts, skuToLoad);
  const chosenColor = pickedColor ?? preselectSingleOptions(product, variants).color;
  const [picture] = useColorPictures(variants, chosenColor);
  return { variants, chosenColor, picture };
}

type OptionsInStock = ReturnType<typeof getAvailableOptions> & {
  availability: "available" | "soldOut" | "withoutOptions";
};

function getOptionsInStock(product: Product, variants: Product[]): OptionsInStock {
  const { color: allColors, size: allSizes } = getProductHelper(product);
  const lacksOptions = product.type_id === "configurable" && allColors.length + allSizes.length === 0;
  if (lacksOptions) return { availability: "withoutOptions", colors: [], sizes: [] };
  // Simple products have no variants. For the others, show all colours and no sizes until their stock is loaded.
  if (variants.length === 0) return { availability: "available", colors: allColors, sizes: [] };
  const { colors, sizes } = getAvailableOptions(product, variants);
  const isSoldOut = colors.length === 0 && sizes.length === 0;
  return { availability: isSoldOut ? "soldOut" : "available", colors, sizes };
}

function SizeList({ sizes, color }: { sizes: readonly ProductOptionValue[]; color: string }) {
  const names = useCatalogueText(() =>
    sizes
      .map(({ value_index }) => new AttributeHelper().getSize(value_index))
      .filter(Boolean)
      .join(", "),
  );
  return (
    <HorizontalScrollView
      alwaysBounceHorizontal={false}
      style={[styles.sizes, { borderColor: color }]}
      contentContainerStyle={styles.sizeList}
    >
      <ProductSize sizeLabel={names} color={color} />
    </HorizontalScrollView>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 6, marginBottom: 24, gap: 4 },
  image: { borderRadius: 8 },
  overlay: { ...StyleSheet.absoluteFill, borderRadius: 8, backgroundColor: appColor.Backdrop },
  checkbox: {
    position: "absolute",
    top: 8,
    right: 8,
    width: 22,
    height: 22,
    borderWidth: 1,
    borderColor: appColor.Black,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
  brand: { flexDirection: "row", alignItems: "center", height: 28 },
  brandName: { flex: 1 },
  heart: { width: 24, alignItems: "center" },
  name: { minHeight: 36 },
  sizes: { flexGrow: 0, borderWidth: 1, alignSelf: "flex-start", maxWidth: "100%" },
  sizeList: { paddingHorizontal: 6, paddingVertical: 3 },
  options: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", minHeight: 32 },
  buy: {
    width: 56,
    height: 28,
    marginLeft: "auto",
    borderRadius: 4,
    alignItems: "center",
    justifyContent: "center",
  },
});
