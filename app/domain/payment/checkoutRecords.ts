// What checkout sends to the back end and to the payment gateway, and what they answer.

import type { CheckoutAddress } from "../member/CustomerHelper";
import type { CheckoutTotals } from "./CheckoutHelper";

/** The fields that the payment gateway turns into a one-time token. Neither the number nor the code goes elsewhere. */
export type NewCardFields = { card_number: string; card_exp_month: string; card_exp_year: string; card_cvv: string };
export type SavedCardFields = { token_id: string; card_cvv: string };
/** Without `token_id` the card was refused; `hash` stands for the card number. */
export type CardToken = { token_id?: string; hash?: string };

export type ShippingInformation = {
  addressInformation: {
    billing_address: CheckoutAddress;
    extension_attributes: Record<string, unknown>;
    shipping_address: CheckoutAddress;
    shipping_carrier_code: string;
    shipping_method_code: string;
  };
};

/** Which methods can pay for the order, and what it costs now. */
export type ShippingUpdate = { payment_methods?: { code: string; status?: boolean }[]; totals?: CheckoutTotals };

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

export type SelectedPayment = { method: string; extension_attributes?: { bank_code?: string } };

/** Where the payment of a placed order goes on. */
export type PaymentInfo = { is_show3ds?: boolean; redirect_url?: string };

export type KredivoOption = { id: string; title: string; interest_rate?: number | string; message?: string };

/** Plans of a pay-later service for one product; `kind` "deprecated" means that there is no offer. */
export type KredivoPlan = {
  id: string;
  name: string;
  tenure: number;
  interest_rate?: number;
  monthly_installment?: number;
};
export type KredivoOffer = KredivoPlan[] | { kind?: string; [member: string]: unknown };
export type AtomeOffer = {
  result?: string;
  installmentPlans?: { tenor?: number; installments?: { amount?: number }[] }[];
};

/** The member's linked wallets. */
export type PayAccount = {
  status?: boolean;
  /** JSON text of `{payment_options}`, or "PENDING" while the link to GoPay waits for the member's confirmation. */
  response?: string;
  ovo_response?: { balance_point: number; mobile: string };
  ovo_response_error?: string;
};

export type WalletOption = { name: string; active?: boolean; balance?: { value?: number | string; currency?: string } };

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

export type WalletAnswer = { status: boolean; response?: string; message?: string };

export type WebViewAnswer = { status: boolean; web_view_url?: string; message?: string };
