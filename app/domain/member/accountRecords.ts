import { type RecordType, withRequiredKey } from "../../gateway/transformClass";

export type Credentials = { username: string; password: string };

export type SocialCredentials = {
  accessToken: string;
  type: "facebook" | "google" | "apple";
  /** Only from Apple. The back end needs this code to revoke Apple's tokens when the member deletes the account. */
  authorizationCode?: string;
};

export const customerTokenRecord = withRequiredKey("token", { token: "", message: "" });
export type CustomerToken = RecordType<typeof customerTokenRecord>;

type MobileNumber = { mobile_country_code: string; mobile_number: string };

/** A member of Tavo, the loyalty programme. */
export type TavoCustomer = MobileNumber & {
  name: string;
  email_address: string;
  gender_id: number | string;
  birth_date?: string;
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

export type PaymentConfirmationForm = {
  bankTransferInformation: {
    order_id: number;
    /** Despite its name, this is the member's id. */
    payment_id?: number | null;
    amount_transferred: string;
    sending_bank: string;
    other_bank_name?: string;
    account_holder_name: string;
    date_of_transfer: string;
    time_of_transfer: string;
    /** The `id` of an account in `RECEIVING_BANK_LIST`. */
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
