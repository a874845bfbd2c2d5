import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { capitalizeWords } from "../../../domain/capitalizeWords";
import { AttributeHelper } from "../../../domain/catalog/AttributeHelper";
import type { ProductSummary } from "../../../domain/order/productSummary";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { useCatalogueText } from "./useCatalogueText";

type Props = {
  product: ProductSummary;
  /** Crops the picture to a small square with round corners. */
  isSmall?: boolean;
  /** A grey text at the end, for example "(+2 Produk Lainnya)". */
  extra?: string;
  children?: ReactNode;
  /** Omit this handler if the row is inside a card with its own handler. */
  onPress?: () => void;
};

export function OrderProductRow({ product, isSmall = false, extra, children, onPress }: Props) {
  const { name, imageUrl } = product;
  const { brand, options } = useBrandAndOptionTexts(product);
  const content = (
    <>
      <ImageRenderer
        source={imageUrl}
        resizeMode={isSmall ? "cover" : "contain"}
        style={isSmall ? styles.smallPicture : styles.picture}
      />
      <View style={styles.texts}>
        {brand !== "" && (
          <TextPrimary numberOfLines={1} fontSize={appDimension.Font.Medium} fontWeight="600">
            {brand}
          </TextPrimary>
        )}
        <TextPrimary numberOfLines={2}>{name}</TextPrimary>
        {children}
        {options !== "" && <TextPrimary color={appColor.Hex.Hex717272}>{options}</TextPrimary>}
        {Boolean(extra) && <TextPrimary color={appColor.Hex.Hex717272}>{extra}</TextPrimary>}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable style={styles.row} onPress={onPress}>
      {content}
    </Touchable>
  );
}

export const useBrandAndOptionTexts = ({ brandId, sizeId, colorId }: ProductSummary) => ({
  brand: useCatalogueText(() => new AttributeHelper().getBrand(brandId)),
  options: useCatalogueText(() => formatSizeAndColor(sizeId, colorId)),
});

function formatSizeAndColor(sizeId: string, colorId: string): string {
  const labels = new AttributeHelper();
  const size = labels.getSize(sizeId).toUpperCase();
  const color = capitalizeWords(labels.getColor(colorId));
  return [size, color].filter(Boolean).join(" / ");
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: appDimension.Spacing.Medium },
  picture: { width: 70, height: 89 },
  smallPicture: { width: 65, height: 65, borderRadius: 6, backgroundColor: appColor.Hex.HexF3F3F3 },
  texts: { flex: 1, gap: 2 },
});
