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
  const subtotal = totals ? totals.base_subtotal : cart?.subtotal || cart?.grand_total;
  const amountToPay = totals ? totals.base_grand_total : cart?.grand_total;
  const vouchers = (cart?.discount_detail ?? []).map(({ code, title }) => code || title || "");
  // `checkoutPrices` contains empty texts until the totals are loaded. The cart already has the discount and the fee.
  const checkoutPrices = new CheckoutHelper(totals);
  const latestPrices = totals ? checkoutPrices : new CartHelper(cart);
  const showsShippingDiscount = !totals || Boolean(totals.shipping_discount_amount);
  return (
    <ChildContainerView title={getString("shoppingDetail")} titleWeight="700">
      <DetailRow label={getString("totalHarga")} value={formatKnownAmount(subtotal)} />
      <RowDivider />
      {latestPrices.hasPromoDiscount() && (
        <DiscountRow valueWeight="700" label={getString("totalPromo")} amount={latestPrices.totalPromo} />
      )}
      <TextChips texts={vouchers} />
      <DetailRow
        label={getString("delivery")}
        value={checkoutPrices.hasShippingAmount ? checkoutPrices.shippingAmount : ""}
      />
      <PlatformFeeRow fee={latestPrices} />
      {showsShippingDiscount && (
        <DiscountRow valueWeight="700" label={getString("discountShipping")} amount={checkoutPrices.discountShipping} />
      )}
      {checkoutPrices.hasTavoPointApplied() && (
        <DiscountRow valueWeight="700" label={getString("rewardPoint")} amount={checkoutPrices.tavoRewardAmount} />
      )}
      <RowDivider />
      <DetailRow weight="600" label={getString("total")} value={formatKnownAmount(amountToPay)} />
      <DetailRow weight="600" label={getString("saveMoney")} value={checkoutPrices.totalSaved} />
    </ChildContainerView>
  );
}

const formatKnownAmount = (amount?: number) => (amount === undefined ? "" : formatRupiah(amount));
