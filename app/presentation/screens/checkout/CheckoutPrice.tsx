/*
 * Lists what an order costs, from the subtotal to the amount to pay and the savings. There are two
 * sources: the cart, known from the start, and the totals of the checkout, which take over once
 * they arrive. Subtotal, promotions, fee and final amount switch together, so that the rows never
 * mix the two and still add up.
 */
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
  /** Calculated for the chosen delivery. */
  totals?: CheckoutTotals;
};

/** Until `totals` are loaded, amounts come from the cart. The delivery, its discount and the savings stay empty. */
export function CheckoutPrice({ cart, totals }: Props) {
  const subtotal = totals ? totals.base_subtotal : cart?.subtotal;
  const amountToPay = totals ? totals.base_grand_total : cart?.grand_total;
  // Vouchers come from the cart even when the totals are loaded. The code is preferred, then the
  // title.
  const vouchers = (cart?.discount_detail ?? []).map(({ code, title }) => code || title || "");
  // Also created without totals, because the rows below read from it in either case.
  const checkoutPrices = new CheckoutHelper(totals);
  // The cart's helper also knows the promotions and the platform fee.
  const promoAndFee = totals ? checkoutPrices : new CartHelper(cart);
  // Blank while the fee isn't known, so the row keeps its label but doesn't claim an amount.
  const deliveryFee = checkoutPrices.hasShippingAmount ? checkoutPrices.shippingAmount : "";
  // The row stays until the totals are there, then goes if they contain no such discount. A
  // discount of 0 counts as none.
  const canHaveShippingDiscount = !totals || Boolean(totals.shipping_discount_amount);
  return (
    <ChildContainerView title={getString("shoppingDetail")} titleWeight="700">
      <DetailRow label={getString("totalHarga")} value={formatKnownAmount(subtotal)} />
      <RowDivider />
      {promoAndFee.hasPromoDiscount() && (
        <DiscountRow valueWeight="700" label={getString("totalPromo")} amount={promoAndFee.totalPromo} />
      )}
      <TextChips texts={vouchers} />
      <DetailRow label={getString("delivery")} value={deliveryFee} />
      <PlatformFeeRow fee={promoAndFee} />
      {canHaveShippingDiscount && (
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

/**
 * Only a missing amount is blank. An amount of 0 is still formatted, since it is a known result.
 */
const formatKnownAmount = (amount?: number) => (amount === undefined ? "" : formatRupiah(amount));
