// The loyalty programme expects a different format of the phone number in each request.

import { DEFAUT_PREFIX } from "../../config/memberConstants";
import type { OtpRequest } from "./accountRecords";
import { normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";

/** Members with an Indonesian number sign in with the local number, all others with their dial code before it. */
export const toSignInIdentity = (phone: PhoneNumber): string =>
  phone.dialCode === DEFAUT_PREFIX ? phone.number : `${phone.dialCode}${normalizePhoneNumber(phone).number}`;

export const toMobileNumber = (phone: PhoneNumber): string => toSignInIdentity(phone).replace(/^\+/, "");

export const createOtpRequest = ({ dialCode, number }: PhoneNumber, otp_code?: string): OtpRequest => ({
  otp_request: { mobile_country_code: dialCode, mobile_number: number, ...(otp_code !== undefined && { otp_code }) },
});
