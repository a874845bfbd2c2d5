import { StyleSheet, View } from "react-native";
import { CartItemHelper } from "../../../domain/cart/CartItemHelper";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { OldPrice } from "./OldPrice";

export function CartItemPrice({ item }: { item: ProductRecord }) {
  const { specialPrice, basePrice, hasDiscount, discountPercent } = new CartItemHelper(item);
  const discount = discountPercent && `-${discountPercent}`;
  if (item.free_item || item.is_free) {
    return (
      <>
        <View style={styles.free}>
          <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="600" color={appColor.White}>
            {getString("freeInCart")}
          </TextPrimary>
        </View>
        <OldPrice price={specialPrice} />
      </>
    );
  }
  if (!hasDiscount) return <TextPrimary fontWeight="600">{specialPrice}</TextPrimary>;
  return (
    <>
      <TextPrimary fontWeight="600" color={appColor.Hex.HexEB0029}>
        {specialPrice}
      </TextPrimary>
      <View style={styles.discount}>
        <OldPrice price={basePrice} />
        <TextPrimary fontSize={appDimension.Font.Tiny} color={appColor.Hex.HexEB0029}>
          {discount}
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
