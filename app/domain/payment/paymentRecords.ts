import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";

export class SavedCard {
  /** Some ids consist of letters. */
  entity_id = "";
  public_hash = "";
  gateway_token = "";
  is_active = false;
  /** JSON text of `{type, maskedCC, expirationDate}`. */
  token_details = "";
}

export const paymentMethodRecord = withRequiredKey("code", {
  code: "",
  title: "",
  minimum_order_total: 0,
  min_price_total: 0,
  notify: "",
  active: false,
  /** Added by the application: a number for GoPay, and a text for OVO. */
  balanceAmount: keepTypes<number | string>(),
  balanceCurrency: "",
  phoneNumber: "",
  /** Why the linked OVO account couldn't be loaded. */
  errorMessage: "",
  extension_attributes: { public_key: "" },
});
export type PaymentMethodRecord = RecordType<typeof paymentMethodRecord>;
