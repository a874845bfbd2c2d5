// What the account screens send to the back end, and the answers that are not lists of known records.

import { type RecordType, withRequiredKey } from "../../gateway/transformClass";

export type Credentials = { username: string; password: string };

/** `type` is the social network; `accessToken` is what its own sign-in gave for this shopper. */
export type SocialCredentials = { accessToken: string; type: "facebook" | "google" };

export const customerTokenRecord = withRequiredKey("token", { token: "", message: "" });
export type CustomerToken = RecordType<typeof customerTokenRecord>;

export type MobileNumber = { mobile_country_code: string; mobile_number: string };

/** A member of the loyalty programme, as it is registered and changed. */
export type TavoCustomer = MobileNumber & {
  name: string;
  email_address: string;
  gender_id: number | string;
  birth_date: string;
  card_number?: string;
  referral_code?: string;
  password?: string;
  store_value?: string;
  code_value?: string | number | null;
  ref_value?: string;
};

export type TavoRegistration = { tavo_customer: TavoCustomer };

export type TavoActivation = TavoRegistration & {
  activation_request: MobileNumber & { activation_code: string };
  utm_source?: string;
  utm_medium?: string;
  utm_campaign?: string;
  store?: string;
};

export type SocialActivation = SocialCredentials & { activation_request: MobileNumber & { activation_code: string } };

export type PasswordChange = {
  tavo_customer: { old_password: string; password: string; password_confirmation: string };
};

export type OtpRequest = { otp_request: MobileNumber & { otp_code?: string } };

export type NewPassword = { newPassword: { mobileNumber: string; otpCode: string; password: string } };

/** What a shopper tells about a transfer made by hand. */
export type PaymentConfirmationForm = {
  bankTransferInformation: {
    order_id: number;
    /** The member's id, whatever its name says. */
    payment_id?: number | null;
    amount_transferred: string;
    sending_bank: string;
    other_bank_name?: string;
    account_holder_name: string;
    date_of_transfer: string;
    time_of_transfer: string;
    /** Number of the shop's account, counted from 1. */
    receiving_bank: number;
  };
};

export const loyaltyTransactionRecord = { transaction_id: "", transaction_date: "", loyalty_value: 0 };
export type LoyaltyTransaction = RecordType<typeof loyaltyTransactionRecord>;

export type WalletOwner = { email: string };

export type OvoLinkage = {
  linkage: {
    grantType: "authorization_code";
    code?: string;
    otp_webview_token?: string;
    phone?: string;
    email?: string;
  };
};

export const pointExchangeRecord = { status: "", message: "", transaction_id: "" };
export type PointExchange = RecordType<typeof pointExchangeRecord>;
