import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { useOnVisibleLongEnough } from "../../components/product/useProductImpressions";
import { WishlistIcon } from "../../components/product/WishlistIcon";
import type { OpenFoundProduct } from "./useOpenFoundProduct";

type Props = {
  product: KlevuProduct & { id: number };
  onPress: OpenFoundProduct;
  onVisible: (product: KlevuProduct) => void;
};

const VISIBLE_PRODUCTS = 3.5;

/** A recommended product for searches without results. */
export const KlevuDefaultSuggestProductItemView = memo(function KlevuDefaultSuggestProductItemView(props: Props) {
  const { product, onPress, onVisible } = props;
  const { id, sku, parent_sku, name = "", brand_label = "", image_url } = product;
  const view = useOnVisibleLongEnough(() => onVisible(product));
  const width = useWindowWidth() / VISIBLE_PRODUCTS;
  const height = width * 1.2;
  return (
    <View ref={view} style={{ width }}>
      <Touchable onPress={() => onPress(product, "Suggest")}>
        <ImageRenderer
          source={image_url || appImage.ImageLogo.LogoGrayPng}
          style={[styles.image, { width, height }]}
          resizeMode="cover"
        />
        <TextPrimary numberOfLines={1} fontWeight="600" style={styles.brand}>
          {brand_label}
        </TextPrimary>
        <TextPrimary numberOfLines={2} fontSize={appDimension.Font.TinyX}>
          {name}
        </TextPrimary>
      </Touchable>
      <WishlistIcon product={{ id, sku, parent_sku, name }} size={18} style={[styles.heart, { top: height + 6 }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  image: { borderRadius: 8 },
  brand: { marginTop: 6, marginRight: 24 },
  heart: { position: "absolute", right: 0 },
});
