import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { formatRupiah } from "../../../domain/formatRupiah";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import type { CheckoutTotals } from "../../../domain/payment/checkoutRecords";
import { getString } from "../../../theme/getString";
import { DetailRow, DiscountRow, RowDivider, TextChips } from "../../components/order/OrderParts";
import { PlatformFeeRow } from "../../components/order/PlatformFeeRow";
import { ChildContainerView } from "./ChildContainerView";

type Props = {
  cart?: CartRecord;
  /** Calculated for the chosen delivery. Until these totals are loaded, the totals of the cart are shown. */
  totals?: CheckoutTotals;
};

export function CheckoutPrice({ cart, totals }: Props) {
  const cartPrices = new CartHelper(cart);
  const checkoutPrices = totals && new CheckoutHelper(totals);
  const prices = checkoutPrices ?? cartPrices;
  const cartSubtotal = cart ? formatRupiah(cart.subtotal || cart.grand_total) : "";
  // `totalBasePrice` is the subtotal in `CheckoutHelper`, but the amount to pay in `CartHelper`.
  const subtotal = checkoutPrices?.totalBasePrice ?? cartSubtotal;
  const total = checkoutPrices?.finalAmount ?? cartPrices.totalBasePrice;
  const vouchers = (cart?.discount_detail ?? []).map(({ code, title }) => code || title || "");
  const shippingAmount = checkoutPrices?.hasShippingAmount ? checkoutPrices.shippingAmount : "";
  // Until the discount on the delivery is known, its row is visible without an amount.
  const showsShippingDiscount = !totals || Boolean(totals.shipping_discount_amount);
  return (
    <ChildContainerView title={getString("shoppingDetail")} titleWeight="700">
      <DetailRow label={getString("totalHarga")} value={subtotal} />
      <RowDivider />
      {prices.hasPromoDiscount() && (
        <DiscountRow valueWeight="700" label={getString("totalPromo")} amount={prices.totalPromo} />
      )}
      <TextChips texts={vouchers} />
      <DetailRow label={getString("delivery")} value={shippingAmount} />
      <PlatformFeeRow fee={prices} />
      {showsShippingDiscount && (
        <DiscountRow
          valueWeight="700"
          label={getString("discountShipping")}
          amount={checkoutPrices?.discountShipping ?? ""}
        />
      )}
      {checkoutPrices?.hasTavoPointApplied() && (
        <DiscountRow valueWeight="700" label={getString("rewardPoint")} amount={checkoutPrices.tavoRewardAmount} />
      )}
      <RowDivider />
      <DetailRow weight="600" label={getString("total")} value={total} />
      <DetailRow weight="600" label={getString("saveMoney")} value={checkoutPrices?.totalSaved ?? ""} />
    </ChildContainerView>
  );
}
