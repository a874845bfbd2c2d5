import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { ProductHelper } from "../../../domain/catalog/ProductHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { BaseText } from "../base/BaseText";
import { OldPrice } from "./OldPrice";

type Props = {
  productHelper: ProductHelper;
  /** Text of the voucher that can be used for the product. */
  discount?: string;
  /** Greys out the prices while the shopper selects wishlist items to remove. */
  selectToRemove?: boolean;
};

export const ProductPrice = memo(function ProductPrice(props: Props) {
  const { productHelper, discount: voucherText, selectToRemove = false } = props;
  const { hasDiscount, basePrice, specialPrice, discountPercent } = productHelper;
  const discountLabel = `-${discountPercent}`;
  return (
    <>
      <View style={styles.line}>
        <BaseText
          style={[
            styles.price,
            hasDiscount && styles.reduced,
            selectToRemove && (hasDiscount ? styles.grey : styles.pale),
          ]}
        >
          {hasDiscount ? specialPrice : basePrice}
        </BaseText>
        {Boolean(voucherText) && (
          <View style={[styles.voucher, selectToRemove && styles.greyFrame]}>
            <BaseText numberOfLines={1} style={[styles.voucherText, selectToRemove && styles.grey]}>
              {voucherText}
            </BaseText>
          </View>
        )}
      </View>
      {hasDiscount && (
        <View style={styles.before}>
          <OldPrice price={basePrice} fontSize={Font.TinyX} style={[styles.basePrice, selectToRemove && styles.pale]} />
          <BaseText style={styles.discountLabel}>{discountLabel}</BaseText>
        </View>
      )}
    </>
  );
});

const { Hex } = appColor;
const { Font } = appDimension;

const styles = StyleSheet.create({
  // On narrow phones, the voucher wraps below the price.
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 3,
    marginTop: 8,
  },
  price: { fontSize: Font.Medium, lineHeight: 20, fontWeight: "600", color: appColor.Black },
  reduced: { color: Hex.HexEB0029 },
  voucher: {
    flexShrink: 1,
    paddingHorizontal: 2,
    paddingVertical: 1,
    borderWidth: 1,
    borderColor: appColor.Black,
    backgroundColor: appColor.White,
  },
  voucherText: { fontSize: Font.Mini, lineHeight: 12, fontWeight: "500", color: appColor.Black },
  before: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 5 },
  basePrice: {
    flexShrink: 0,
    lineHeight: 16,
    textDecorationColor: Hex.Hex717272,
  },
  discountLabel: { fontSize: Font.Tiny, lineHeight: 16, fontWeight: "600", color: Hex.HexEF3354 },
  grey: { color: Hex.HexBFBFBF },
  pale: { color: Hex.HexCFCFCF },
  greyFrame: { borderColor: Hex.HexBFBFBF },
});
