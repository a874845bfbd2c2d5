import { StyleSheet, View } from "react-native";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { OldPrice } from "./OldPrice";

export function CartItemPrice({ item }: { item: ProductRecord }) {
  const { specialPrice: price, basePrice, hasDiscount, discountPercent } = new CartItemHelper(item);
  if (item.free_item || item.is_free) {
    // `price` is what the item would cost if it weren't free, so strike it through.
    return (
      <>
        <View style={styles.free}>
          <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="600" color={appColor.White}>
            {getString("freeInCart")}
          </TextPrimary>
        </View>
        <OldPrice price={price} />
      </>
    );
  }
  if (!hasDiscount) return <TextPrimary fontWeight="600">{price}</TextPrimary>;
  return (
    <>
      <TextPrimary fontWeight="600" color={appColor.Hex.HexEB0029}>
        {price}
      </TextPrimary>
      <View style={styles.discount}>
        <OldPrice price={basePrice} />
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.HexEB0029}>
          {discountPercent && `-${discountPercent}`}
        </TextPrimary>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  free: {
    alignSelf: "flex-start",
    paddingHorizontal: appDimension.Spacing.Small,
    borderRadius: 10,
    backgroundColor: appColor.Hex.HexEB0029,
  },
  discount: { flexDirection: "row", gap: appDimension.Spacing.Tiny },
});
