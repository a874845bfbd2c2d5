// What a shopper has chosen for the order of a cart: where it goes, and how it is paid. Nothing of a card is in there but
// how the shopper reads its name.

import { asItComes, type RecordOf } from "../../gateway/transformClass";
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
  // Whose plan it is, and of which cart.
  memberId: "",
  cartId: "",
  since: 0,
};
export type OrderPlan = RecordOf<typeof orderPlan>;

/** A member's stays when the login ends, for the next sign-in. */
export type OrderPlans = { guest?: OrderPlan; member?: OrderPlan };

/** Whose cart it is, and which. What nobody knows yet is an empty text. */
type CartInHand = { isMember: boolean; memberId: string; cartId: string };

const LIFE_MS = 24 * 60 * 60 * 1000;

export const isFresh = ({ since = 0 }: OrderPlan) => Date.now() - since < LIFE_MS;

/** The plan for the cart in hand. Who signs in takes along what was chosen before, as the goods. */
export function planFor({ guest, member }: OrderPlans, { isMember, memberId, cartId }: CartInHand): OrderPlan {
  const isOfCart = (plan: OrderPlan) => !plan.cartId || !cartId || plan.cartId === cartId;
  return {
    ...(member && isFresh(member) && member.memberId === memberId && isOfCart(member) && member),
    ...(guest && isFresh(guest) && (isMember || isOfCart(guest)) && guest),
  };
}

/** The plans once the shopper has chosen something else. */
export function changedPlans(plans: OrderPlans, inHand: CartInHand, change: OrderPlan): OrderPlans {
  const before = planFor(plans, inHand);
  const { memberId } = inHand;
  const plan = { ...before, ...change, memberId, cartId: inHand.cartId || before.cartId, since: Date.now() };
  return memberId ? { member: { ...plan, email: undefined } } : { ...plans, guest: plan };
}

/** A plan names a way to pay as shoppers know it, a saved card by its last digits: its token stays with the back end. */
export const plannedMethod = ({ title, additionalData }: PaymentMethod): OrderPlan["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const isPlanned = ({ title, additionalData }: PaymentMethod, { method }: OrderPlan) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
