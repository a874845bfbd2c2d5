import { keepTypes, type RecordType, withRequiredKey } from "../../gateway/transformClass";
import { Cart, discountDetailRecord } from "../cart/Cart";
import { productRecord } from "../catalog/Product";
import type { CheckoutAddress } from "../member/memberRecords";
import { platformFeeRecord } from "../order/orderRecords";

const checkoutItem = { qty: 0, price: 0, product: productRecord, extension_attributes: { stock_status: false } };
export type CheckoutItem = RecordType<typeof checkoutItem>;

export const checkoutTotalsRecord = {
  ...new Cart(),
  ...Cart.fieldTypes(),
  items: [checkoutItem],
  extension_attributes: {
    discount_detail: [discountDetailRecord],
    applied_rule_values: "",
    coupon_list: [{ code: "", title: "" }],
    platform_fee_details: platformFeeRecord,
    /** Whether the courier accepts cash at this address. */
    is_coverage_area: false,
  },
};
export type CheckoutTotals = RecordType<typeof checkoutTotalsRecord>;

/**
 * The payment gateway exchanges these fields for a one-time token. The card number and the security code must not be
 * sent anywhere else.
 */
export type NewCardFields = { card_number: string; card_exp_month: string; card_exp_year: string; card_cvv: string };
export type SavedCardFields = { token_id: string; card_cvv: string };
/** `token_id` is missing if the card was rejected. `hash` identifies the card number. */
export type CardToken = { token_id?: string; hash?: string };

export class ShippingMethod {
  carrier_code = "";
  method_code = "";
}

export type ShippingInformation = {
  addressInformation: {
    billing_address: CheckoutAddress;
    extension_attributes: Record<string, unknown>;
    shipping_address: CheckoutAddress;
    shipping_carrier_code: string;
    shipping_method_code: string;
  };
};

export const shippingUpdateRecord = {
  payment_methods: [withRequiredKey("code", { code: "", status: false })],
  totals: checkoutTotalsRecord,
};
export type ShippingUpdate = RecordType<typeof shippingUpdateRecord>;

export type TotalsInformation = {
  addressInformation: {
    address: CheckoutAddress | { countryId: string; region: string; postcode: string | null };
    shipping_method_code?: string;
    shipping_carrier_code?: string;
  };
};

export type OrderPlacement = {
  cartId: string;
  paymentMethod: {
    method: string;
    additional_data?: object;
    extension_attributes: { agreement_ids: string[] };
  };
  billingAddress: CheckoutAddress;
  email?: string;
};

export type OrderId = number | string;

export const selectedPaymentRecord = withRequiredKey("method", { method: "", extension_attributes: { bank_code: "" } });
export type SelectedPayment = RecordType<typeof selectedPaymentRecord>;

export const paymentInfoRecord = { is_show3ds: false, redirect_url: "" };

export const kredivoOptionRecord = withRequiredKey("id", { id: "", title: "", interest_rate: "", message: "" });
export type KredivoPaymentOption = RecordType<typeof kredivoOptionRecord>;

export class KredivoPlan {
  id = "";
  name = "";
  /** The number of months. 1 is the plan for 30 days. */
  tenure = 0;
  interest_rate = 0;
  monthly_installment = 0;
}

/** The plans for a product. The back end sends a list of such offers, but only the first one counts. */
export type KredivoOffer = KredivoPlan[];

export const atomeOfferRecord = { result: "", installmentPlans: [{ tenor: 0, installments: [{ amount: 0 }] }] };
export type AtomeOffer = RecordType<typeof atomeOfferRecord>;

export const payAccountRecord = {
  status: false,
  /** A JSON text with a `goPayResponseRecord`, or "PENDING" until the member has confirmed the link to GoPay. */
  response: "",
  ovo_response: { balance_point: 0, mobile: "" },
  ovo_response_error: "",
};
export type PayAccount = RecordType<typeof payAccountRecord>;

const walletOption = withRequiredKey("name", {
  name: "",
  active: false,
  balance: { value: keepTypes<number | string>(), currency: "" },
});
export type WalletOption = RecordType<typeof walletOption>;

export const goPayResponseRecord = { payment_options: [walletOption] };

export type GoPayLinking = {
  information: { customer: string; mobile: string; type: "gopay"; originated: "app"; mobile_code: string };
};

export type OvoLinking = {
  accountActive: {
    phone: string;
    countryCode: string;
    callback_url: string;
    email: string;
    name: string;
    origin: { position: { lat: string; long: string } };
  };
};

export const walletResponseRecord = withRequiredKey("status", {
  status: false,
  response: "",
  web_view_url: "",
  message: "",
});
