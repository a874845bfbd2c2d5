import { keepTypes, type RecordType } from "../../gateway/transformClass";
import { addressRecord } from "../member/memberRecords";
import type { PaymentMethod, PaymentType } from "./paymentMethods";

export const checkoutChoicesRecord = {
  type: keepTypes<PaymentType>(),
  /** Contains only the id of a saved address, because the member can edit the address in the address book. */
  address: addressRecord,
  storeCode: "",
  /** Only set for a guest. */
  email: "",
  method: { title: "", expireDate: "" },
  /** Whether the member pays with points. Reset when the member leaves the checkout. */
  usesPoints: false,
  /** The member who made the choices, or an empty text for a guest. */
  memberId: "",
  /** The time of the last change. */
  since: 0,
};
export type CheckoutChoices = RecordType<typeof checkoutChoicesRecord>;

/** Maps a storage key to the choices that are saved under it. There is one key for guests and one for members. */
export type SavedCheckoutChoices = Partial<Record<string, CheckoutChoices>>;

const LIFETIME_MS = 24 * 60 * 60 * 1000;

export const areChoicesFresh = ({ since = 0 }: CheckoutChoices) => Date.now() - since < LIFETIME_MS;

/** Contains only what is needed to recognize a saved card. The device must not store the card's token. */
export const toSavedPaymentMethod = ({ title, additionalData }: PaymentMethod): CheckoutChoices["method"] => ({
  title,
  expireDate: additionalData?.expireDate,
});

export const matchesSavedPaymentMethod = ({ title, additionalData }: PaymentMethod, { method }: CheckoutChoices) =>
  method?.title === title && method.expireDate === additionalData?.expireDate;
