import { StyleSheet, View } from "react-native";
import type { Discount } from "../../../domain/cart/Cart";
import { formatOrderItemPrice, getProductPageId, type OrderItemRow } from "../../../domain/order/orderItems";
import { mergeProductSummaries, summarizeOrderItem, toProductSummary } from "../../../domain/order/productSummary";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { OldPrice } from "../product/OldPrice";
import { OrderProductRow } from "../product/OrderProductRow";
import { useOpenProduct } from "../product/useOpenProduct";
import { TextChips } from "./OrderParts";

export function ProductItemOrder({ row: { item, quantity, vouchers } }: { row: OrderItemRow }) {
  const { price, originalPrice, discount, isGift } = formatOrderItemPrice(item);
  const { open } = useOpenProduct();
  // Prefer the name, picture and brand of the parent. Without a parent, these are empty, and the item's own are shown.
  const parent = item.parent_item;
  const { name, imageUrl, brandId } = toProductSummary(parent?.extension_attributes?.product_info, parent?.name);
  return (
    <OrderProductRow
      product={mergeProductSummaries({ name, imageUrl, brandId }, summarizeOrderItem(item))}
      extra={quantity === undefined ? undefined : `${quantity}x`}
      onPress={isGift ? undefined : () => open(getProductPageId(item))}
    >
      <VoucherOrderItemView vouchers={vouchers} />
      <View style={styles.price}>
        <TextPrimary fontWeight="600">{price}</TextPrimary>
        {discount !== "" && (
          <View style={styles.badge}>
            <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="600" color={appColor.White}>
              {discount}
            </TextPrimary>
          </View>
        )}
      </View>
      {originalPrice !== "" && <OldPrice price={originalPrice} fontSize={appDimension.Font.TinyX} />}
    </OrderProductRow>
  );
}

type VoucherProps = { vouchers?: readonly Discount[] };

const VoucherOrderItemView = ({ vouchers }: VoucherProps) => (
  <TextChips
    texts={(vouchers ?? []).map(
      ({ coupon_code, coupon_value }) => `${getString("promo")}: ${coupon_value || coupon_code || ""}`,
    )}
  />
);

export const VoucherOrderView = ({ vouchers }: VoucherProps) => (
  <TextChips
    texts={(vouchers ?? []).map(({ coupon_code, coupon_amount }) => `${coupon_code ?? ""} ${coupon_amount ?? ""}`)}
  />
);

const { Tiny, Small } = appDimension.Spacing;

const styles = StyleSheet.create({
  price: { flexDirection: "row", alignItems: "center", gap: Small },
  badge: { minHeight: 16, justifyContent: "center", paddingHorizontal: Tiny, backgroundColor: appColor.Hex.HexE1001E },
});
