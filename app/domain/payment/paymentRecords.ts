// Records of the back end, as far as the application reads them. A member that is marked optional may be missing or null.

export type SavedCard = {
  entity_id: number;
  public_hash: string;
  gateway_token: string;
  is_active: boolean;
  /** JSON text of `{type, maskedCC, expirationDate}`. */
  token_details: string;
};

/** A payment method as the back end offers it for the cart in hand. */
export type PaymentMethodRecord = {
  code: string;
  title?: string;
  minimum_order_total?: number;
  min_price_total?: number;
  notify?: string;
  active?: boolean;
  /** The back end sends GoPay's balance as a number, OVO's as a text. */
  balanceAmount?: number | string;
  balanceCurrency?: string;
  phoneNumber?: string;
  /** Why the linked OVO account can't be read. */
  errorMessage?: string;
  extension_attributes?: { public_key?: string };
};

export type ShippingMethod = { carrier_code: string; method_code: string; [member: string]: unknown };
