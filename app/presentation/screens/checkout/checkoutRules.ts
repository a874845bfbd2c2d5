// What is still missing or wrong before an order can be paid, and where on the page.

import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import type { CheckoutAddress } from "../../../domain/member/CustomerHelper";
import { PAYMENT_TYPE, type PaymentType } from "../../../domain/payment/paymentMethods";
import { getString } from "../../../theme/getString";
import { type Choice, problemOfChoice } from "./payment/choiceRules";

/** The parts of the page, and the chosen store among all others. */
export type CheckoutPlace = "delivery" | "store" | "order" | "terms";

export type Problem = {
  /** Where it can be put right, and is told in full. What is sold out needs only a word of the shopper. */
  place: CheckoutPlace | "soldOut";
  /** Stands beside the pay button. */
  hint: string;
};

type Checkout = Choice & {
  type: PaymentType;
  address?: CheckoutAddress;
  problemOfPlace?: string;
  cartTotals?: CartRecord;
  amount: number;
};

/** What keeps the shopper from paying; nothing when all is well. */
export function problemBeforePaying(checkout: Checkout): Problem | undefined {
  const { type, address, cartTotals, method, amount } = checkout;
  if (CartHelper.getSoldOutItems(cartTotals?.items).length > 0) {
    return { place: "soldOut", hint: getString("removeSoldOut") };
  }
  if (cartTotals && CartHelper.getItemsInStock(cartTotals.items).length === 0)
    return { place: "order", hint: getString("cartEmptyMessage") };
  const isPickup = type === PAYMENT_TYPE.CLICK_AND_COLLECT;
  if (!address) return { place: "delivery", hint: getString(isPickup ? "chooseStoreFirst" : "noAddress") };
  if (checkout.problemOfPlace) {
    return { place: isPickup ? "store" : "delivery", hint: getString("checkDestination") };
  }
  if (!method) return { place: "order", hint: getString("chooseMethodFirst") };
  return problemOfChoice(checkout, amount) ? { place: "order", hint: getString("checkMethod") } : undefined;
}
