// What a shopper has chosen for the next order: where it goes, and how it is paid. Nothing of a card is in there but
// how the shopper reads its name.

import { type RecordType, unchecked } from "../../gateway/transformClass";
import { addressRecord } from "../member/memberRecords";
import type { PaymentMethod, PaymentType } from "./paymentMethods";

/** Its form on the device. */
export const checkoutChoicesRecord = {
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
export type CheckoutChoices = RecordType<typeof checkoutChoicesRecord>;

/** A guest's and a member's stand side by side, each under its key on the device. */
export type SavedCheckoutChoices = Partial<Record<string, CheckoutChoices>>;

const LIFETIME_MS = 24 * 60 * 60 * 1000;

export const areChoicesFresh = ({ since = 0 }: CheckoutChoices) => Date.now() - since < LIFETIME_MS;

/** A plan names a way to pay as shoppers know it, a saved card by its last digits: its token stays with the back end. */
export const toSavedPaymentMethod = ({ title, additionalData }: PaymentMethod): CheckoutChoices["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const isSavedPaymentMethod = ({ title, additionalData }: PaymentMethod, { method }: CheckoutChoices) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
