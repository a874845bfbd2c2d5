import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { KlevuProduct } from "../../../domain/catalog/KlevuSearchHelper";
import { formatRupiah } from "../../../domain/formatRupiah";
import { selectProductLabel } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useWindowWidth } from "../../components/base/windowSize";
import { getOldPriceLabel, OldPrice } from "../../components/product/OldPrice";
import { ProductLabelHelper } from "../../components/product/ProductLabelHelper";
import type { OpenFoundProduct } from "./useOpenFoundProduct";

type Props = { product: KlevuProduct; onPress: OpenFoundProduct };

/** A product that is suggested while the shopper is typing. */
export const KlevuSearchProductItemView = memo(function KlevuSearchProductItemView({ product, onPress }: Props) {
  const { id, name = "", brand, image, price, salePrice } = product;
  const labelRules = useAppSelector(selectProductLabel).data ?? [];
  const label = new ProductLabelHelper(labelRules, String(id)).productLabel;
  // Convert the prices, because the search service can send them as strings.
  const isReduced = Number(salePrice) > 0 && Number(price) > Number(salePrice);
  const brandLabel = `•  ${brand}`;
  const currentPrice = formatRupiah(isReduced ? salePrice : price);
  const size = useWindowWidth() / 6;
  const spokenTexts = [label.name, name, currentPrice, isReduced && getOldPriceLabel(formatRupiah(price)), brand];
  return (
    <Touchable
      // Screen readers pause at the commas.
      accessibilityLabel={spokenTexts.filter(Boolean).join(", ")}
      style={styles.row}
      onPress={() => onPress(product, "Search Bar")}
    >
      <ImageRenderer
        source={image || appImage.ImageLogo.LogoGrayPng}
        style={[styles.image, { width: size, height: size }]}
        resizeMode="cover"
      />
      {label.name !== "" && (
        <View style={[styles.label, { backgroundColor: label.bgColor, maxWidth: size + Medium }]}>
          <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Mini} fontWeight="600" color={label.textColor}>
            {label.name.toUpperCase()}
          </TextPrimary>
        </View>
      )}
      <View style={styles.texts}>
        <TextPrimary numberOfLines={2}>{name}</TextPrimary>
        <View style={styles.line}>
          <TextPrimary fontWeight="600" color={appColor.Hex.HexE4002B}>
            {currentPrice}
          </TextPrimary>
          {isReduced && <OldPrice price={formatRupiah(price)} />}
          {Boolean(brand) && (
            <TextPrimary numberOfLines={1} fontWeight="600" style={styles.brand}>
              {brandLabel}
            </TextPrimary>
          )}
        </View>
      </View>
    </Touchable>
  );
});

const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Medium, paddingHorizontal: Large, paddingVertical: Small },
  image: { borderRadius: 8 },
  label: {
    position: "absolute",
    top: Small - 4,
    left: Large - 4,
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 5,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: Small },
  brand: { flex: 1 },
});
