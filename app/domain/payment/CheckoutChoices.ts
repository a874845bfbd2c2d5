// What a shopper has chosen in the checkout for the next order.

import { type RecordType, unchecked } from "../../gateway/transformClass";
import { addressRecord } from "../member/memberRecords";
import type { PaymentMethod, PaymentType } from "./paymentMethods";

export const checkoutChoicesRecord = {
  type: unchecked<PaymentType>(),
  /** Contains only the id of a saved address, because the member can edit that address in the address book. */
  address: addressRecord,
  storeCode: "",
  /** Only for guests. */
  email: "",
  method: { title: "", expireDate: "" },
  /** Only for members, until they leave the checkout. */
  usesPoints: false,
  /** The member who made the choices, or an empty text for a guest. */
  memberId: "",
  since: 0,
};
export type CheckoutChoices = RecordType<typeof checkoutChoicesRecord>;

/** The choices of a guest and of a member, by the keys under which the device stores them. */
export type SavedCheckoutChoices = Partial<Record<string, CheckoutChoices>>;

const LIFETIME_MS = 24 * 60 * 60 * 1000;

export const areChoicesFresh = ({ since = 0 }: CheckoutChoices) => Date.now() - since < LIFETIME_MS;

/**
 * Identifies the method by the text that shoppers see. For a saved card, these are its last digits and its expiry date,
 * because the device must not store its token.
 */
export const toSavedPaymentMethod = ({ title, additionalData }: PaymentMethod): CheckoutChoices["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const isSavedPaymentMethod = ({ title, additionalData }: PaymentMethod, { method }: CheckoutChoices) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
