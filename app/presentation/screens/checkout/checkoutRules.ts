import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { CheckoutAddress } from "../../../domain/member/CustomerHelper";
import { PAYMENT_TYPE, type PaymentType } from "../../../domain/payment/paymentMethods";
import { getString } from "../../../theme/getString";
import { type EvaluatedChoice, getPaymentMethodError } from "./payment/choiceRules";

/**
 * The parts to which the checkout screen can scroll. "store" is the row of the chosen store. "order" contains the
 * payment method, the prices and the items.
 */
export type CheckoutSection = "delivery" | "store" | "order" | "terms";

export type CheckoutProblem = {
  /** The section that explains the problem. "soldOut" opens a dialog instead, which offers to remove the items. */
  section: CheckoutSection | "soldOut";
  hint: string;
};

type Checkout = EvaluatedChoice & {
  type: PaymentType;
  address?: CheckoutAddress;
  destinationError?: string;
  cartTotals?: CartRecord;
  amount: number;
};

export function findCheckoutProblem(checkout: Checkout): CheckoutProblem | undefined {
  const { type, address, cartTotals, method, amount } = checkout;
  if (CartHelper.getSoldOutItems(cartTotals?.items).length > 0) {
    return { section: "soldOut", hint: getString("removeSoldOut") };
  }
  if (cartTotals && CartHelper.getItemsInStock(cartTotals.items).length === 0)
    return { section: "order", hint: getString("cartEmptyMessage") };
  const isPickup = type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  if (!address) return { section: "delivery", hint: getString(isPickup ? "chooseStoreFirst" : "noAddress") };
  if (checkout.destinationError) {
    return { section: isPickup ? "store" : "delivery", hint: getString("checkDestination") };
  }
  if (!method) return { section: "order", hint: getString("chooseMethodFirst") };
  return getPaymentMethodError(checkout, amount) ? { section: "order", hint: getString("checkMethod") } : undefined;
}
