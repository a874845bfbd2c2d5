// What a shopper has chosen for the order of a cart: where it goes, and how it is paid. Nothing of a card is in there but
// how the shopper reads its name.

import { asItComes, type RecordOf } from "../../gateway/transformClass";
import { CartHelper } from "../cart/CartHelper";
import { CustomerHelper } from "../member/CustomerHelper";
import { addressRecord } from "../member/memberRecords";
import type { PaymentMethod, PaymentType } from "./paymentMethods";

/** Its form on the device. */
export const orderPlan = {
  type: asItComes<PaymentType>(),
  /** Of one in the member's book the id alone: it can be corrected there. */
  address: addressRecord,
  storeCode: "",
  /** A guest's. */
  email: "",
  method: { title: "", expireDate: "" },
  // Whose plan it is, with an empty text for a guest, and of which cart.
  memberId: "",
  cartId: "",
  since: 0,
};
export type OrderPlan = RecordOf<typeof orderPlan>;

const LIFE_MS = 24 * 60 * 60 * 1000;

export const isFresh = ({ since = 0 }: OrderPlan) => Date.now() - since < LIFE_MS;

/** Whether it is for the cart in hand. Who signs in takes along what was chosen before, as the goods. */
export function isInHand(plan: OrderPlan): boolean {
  const [memberId, cartId] = [CustomerHelper.userId(), CartHelper.quoteId()];
  const isBrought = memberId !== "" && plan.memberId === "";
  // What nobody knows yet is an empty text.
  const isOfCart = !plan.cartId || !cartId || plan.cartId === cartId;
  return isFresh(plan) && (isBrought || (isOfCart && plan.memberId === memberId));
}

/** A plan names a way to pay as shoppers know it, a saved card by its last digits: its token stays with the back end. */
export const plannedMethod = ({ title, additionalData }: PaymentMethod): OrderPlan["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const isPlanned = ({ title, additionalData }: PaymentMethod, { method }: OrderPlan) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
