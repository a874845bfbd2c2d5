// What a shopper has chosen for the next order: where it goes, and how it is paid. Nothing of a card is in there but
// how the shopper reads its name.

import { type RecordType, unchecked } from "../../gateway/transformClass";
import { addressRecord } from "../member/memberRecords";
import type { PaymentMethod, PaymentType } from "./paymentMethods";

/** Its form on the device. */
export const orderPlan = {
  type: unchecked<PaymentType>(),
  /** Of one in the member's book the id alone: it can be corrected there. */
  address: addressRecord,
  storeCode: "",
  /** A guest's. */
  email: "",
  method: { title: "", expireDate: "" },
  /** A member's, for as long as the checkout isn't left. */
  usesPoints: false,
  /** Whose plan it is, with an empty text for a guest. */
  memberId: "",
  since: 0,
};
export type OrderPlan = RecordType<typeof orderPlan>;

/** A guest's and a member's stand side by side, each under its key on the device. */
export type OrderPlans = Partial<Record<string, OrderPlan>>;

const LIFE_MS = 24 * 60 * 60 * 1000;

export const isFresh = ({ since = 0 }: OrderPlan) => Date.now() - since < LIFE_MS;

/** A plan names a way to pay as shoppers know it, a saved card by its last digits: its token stays with the back end. */
export const plannedMethod = ({ title, additionalData }: PaymentMethod): OrderPlan["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const isPlanned = ({ title, additionalData }: PaymentMethod, { method }: OrderPlan) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
