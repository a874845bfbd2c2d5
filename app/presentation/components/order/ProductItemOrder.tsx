import { StyleSheet, View } from "react-native";
import type { Discount } from "../../../domain/cart/Cart";
import { formatOrderItemPrice, type OrderItemRow } from "../../../domain/order/orderItems";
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
  const parent = item.parent_item;
  // Prefer the parent's picture and brand, but only the variant has the ordered size and colour.
  const parentProduct = toProductSummary(parent?.extension_attributes?.product_info, parent?.name);
  const variant = summarizeOrderItem(item);
  return (
    <OrderProductRow
      product={{ ...mergeProductSummaries(parentProduct, variant), sizeId: variant.sizeId, colorId: variant.colorId }}
      extra={quantity === undefined ? undefined : `${quantity}x`}
      onPress={isGift ? undefined : () => open(parent?.product_id ?? item.product_id)}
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
