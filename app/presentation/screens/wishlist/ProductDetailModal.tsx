import { StyleSheet, View } from "react-native";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { type OptionSelection, preselectSingleOptions } from "../../../domain/catalog/productOptions";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { BottomSheet } from "../../components/feedback/BottomSheet";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { ColorRow, SizeRow } from "../../components/product/OptionRows";
import { ProductPrice } from "../../components/product/ProductPrice";
import { SoldOut } from "../../components/product/SoldOut";
import { useCatalogueText } from "../../components/product/useCatalogueText";
import { useProductOptions } from "../../components/product/useProductOptions";

type Props = {
  product: ProductRecord;
  /** The colour that the member has chosen in the wishlist. */
  color: string;
  onClose: () => void;
  onBuy: (choice: OptionSelection) => void;
};

/** Loads the variants only when the sheet opens, because the wishlist can contain many products. */
export function ProductDetailModal({ product, color, onClose, onBuy }: Props) {
  const options = useProductOptions(product, { getInitialChoice: preselectSingleOptions, pickedColor: color });
  const { variants, isLoading, hasFailed, colors, sizes, colorLabel, sizeLabel, isComplete } = options;
  const isSoldOut = variants !== undefined && colors.length + sizes.length === 0;
  const buy = () => {
    if (isComplete) onBuy(options.choice);
    else DropDownHolder.showErrorAlert(getString("inputSizeColor"));
  };
  return (
    <BottomSheet hasCloseButton title={getString("selectColorSize")} onClose={onClose}>
      <ProductHeader product={product} pricedProduct={options.pricedProduct} picture={options.pictures[0]} />
      <View style={[styles.options, (isLoading || hasFailed) && styles.waiting]}>
        {isSoldOut && (
          <View style={styles.title}>
            <SoldOut />
          </View>
        )}
        {sizes.length > 0 && !hasFailed && (
          <>
            <Title text={getString("ukuran")} />
            <SizeRow options={options} />
          </>
        )}
        {colors.length > 0 && (
          <>
            <Title text={getString("warna") + colorLabel} />
            <ColorRow options={options} />
          </>
        )}
        {hasFailed && <ErrorView onRetry={options.reload} />}
        <Loading notFull loading={isLoading} />
      </View>
      <View style={styles.foot}>
        <BlackButton
          title={getString("beli").toUpperCase()}
          height={48}
          borderRadius={24}
          disabled={!isComplete && sizeLabel === ""}
          ignoresStrayTaps
          onPress={buy}
        />
      </View>
    </BottomSheet>
  );
}

type ProductHeaderProps = { product: ProductRecord; pricedProduct: ProductRecord; picture?: string };

/** `pricedProduct` is the variant that was selected last, or the product itself. */
function ProductHeader({ product, pricedProduct, picture }: ProductHeaderProps) {
  const helper = getProductHelper(product);
  const brand = useCatalogueText(() => helper.getBrand());
  return (
    <View style={styles.head}>
      <ImageRenderer source={picture ?? helper.imageUrl} resizeMode="cover" style={styles.picture} />
      <View style={styles.texts}>
        <TextPrimary numberOfLines={1} fontWeight="600">
          {brand}
        </TextPrimary>
        <TextPrimary numberOfLines={2}>{product.name}</TextPrimary>
        <ProductPrice productHelper={getProductHelper(pricedProduct)} />
      </View>
    </View>
  );
}

const Title = ({ text }: { text: string }) => (
  <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" textTransform="capitalize" style={styles.title}>
    {text}
  </TextPrimary>
);

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  head: {
    flexDirection: "row",
    gap: Spacing.Medium,
    marginHorizontal: Spacing.Large,
    paddingVertical: Spacing.Medium,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexEBEBEB,
  },
  picture: { width: 64, height: 80, borderRadius: 8 },
  texts: { flex: 1 },
  options: { gap: Spacing.Small, paddingVertical: Spacing.Large },
  waiting: { minHeight: 200 },
  title: { paddingHorizontal: Spacing.Large },
  foot: { paddingHorizontal: Spacing.Large, paddingBottom: Spacing.Large },
});
