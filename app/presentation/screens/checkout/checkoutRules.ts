import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { CheckoutAddress } from "../../../domain/member/memberRecords";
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

type Checkout = {
  type: PaymentType;
  address?: CheckoutAddress;
  destinationError?: string;
  cart?: CartRecord;
  amount: number;
};

export function findCheckoutProblem(
  { type, address, destinationError, cart, amount }: Checkout,
  paymentChoice: EvaluatedChoice,
): CheckoutProblem | undefined {
  const isPickup = type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  const hasSoldOutItems = CartHelper.getSoldOutItems(cart?.items).length > 0;
  const isCartEmpty = cart && CartHelper.getItemsInStock(cart.items).length === 0;
  if (hasSoldOutItems) return { section: "soldOut", hint: getString("removeSoldOut") };
  if (isCartEmpty) return { section: "order", hint: getString("cartEmptyMessage") };
  // The section "store" only exists after a store has been chosen.
  if (!address) return { section: "delivery", hint: getString(isPickup ? "chooseStoreFirst" : "noAddress") };
  if (destinationError) return { section: isPickup ? "store" : "delivery", hint: getString("checkDestination") };
  if (!paymentChoice.method) return { section: "order", hint: getString("chooseMethodFirst") };
  if (getPaymentMethodError(paymentChoice, amount)) return { section: "order", hint: getString("checkMethod") };
  return undefined;
}
