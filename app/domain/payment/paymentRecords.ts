// Records of the back end, as far as the application reads them.

import { type RecordType, unchecked, withRequiredKey } from "../../gateway/transformClass";

export class SavedCard {
  entity_id = 0;
  public_hash = "";
  gateway_token = "";
  is_active = false;
  /** JSON text of `{type, maskedCC, expirationDate}`. */
  token_details = "";
}

/** A payment method as the back end offers it for the cart in hand. */
export const paymentMethodRecord = withRequiredKey("code", {
  code: "",
  title: "",
  minimum_order_total: 0,
  min_price_total: 0,
  notify: "",
  active: false,
  /** Attached by the application: GoPay's is a number, OVO's a text. */
  balanceAmount: unchecked<number | string>(),
  balanceCurrency: "",
  phoneNumber: "",
  /** Why the linked OVO account can't be read. */
  errorMessage: "",
  extension_attributes: { public_key: "" },
});
export type PaymentMethodRecord = RecordType<typeof paymentMethodRecord>;

export class ShippingMethod {
  carrier_code = "";
  method_code = "";
}
