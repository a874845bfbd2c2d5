import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import type { CheckoutTotals } from "../../../domain/payment/checkoutRecords";
import { getString } from "../../../theme/getString";
import { DetailRow, DiscountRow, RowDivider, TextChips } from "../../components/order/OrderParts";
import { PlatformFeeRow } from "../../components/order/PlatformFeeRow";
import { ChildContainerView } from "./ChildContainerView";

type Props = {
  cart?: CartRecord;
  /** Calculated for the chosen delivery. While it is missing, the totals of the cart are shown. */
  totals?: CheckoutTotals;
};

export function CheckoutPrice({ cart, totals }: Props) {
  const ofCart = new CartHelper(cart);
  const exact = totals && new CheckoutHelper(totals);
  const known = exact ?? ofCart;
  const vouchers = ofCart.hasPromoDiscount() ? ofCart.ruleAmount.map(({ code, title }) => code || title || "") : [];
  return (
    <ChildContainerView title={getString("shoppingDetail")} titleWeight="700">
      <DetailRow label={getString("totalHarga")} value={known.totalBasePrice} />
      <RowDivider />
      {known.hasPromoDiscount() && (
        <DiscountRow valueWeight="700" label={getString("totalPromo")} amount={known.totalPromo} />
      )}
      <TextChips texts={vouchers} />
      <DetailRow label={getString("delivery")} value={exact?.hasShippingAmount ? exact.shippingAmount : ""} />
      <PlatformFeeRow fee={known} />
      {(!totals || Boolean(totals.shipping_discount_amount)) && (
        <DiscountRow valueWeight="700" label={getString("discountShipping")} amount={exact?.discountShipping ?? ""} />
      )}
      {exact?.hasTavoPointApplied() && (
        <DiscountRow valueWeight="700" label={getString("rewardPoint")} amount={exact.tavoRewardAmount} />
      )}
      <RowDivider />
      <DetailRow weight="600" label={getString("total")} value={exact?.finalAmount ?? ofCart.totalBasePrice} />
      <DetailRow weight="600" label={getString("saveMoney")} value={exact?.totalSaved ?? ""} />
    </ChildContainerView>
  );
}
