// How the loyalty programme wants a phone number written, each request in its own way.

import { DEFAUT_PREFIX } from "../../config/memberConstants";
import type { OtpRequest } from "./accountRecords";
import { normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";

/** As a member signs in with it: a local number as it is, a foreign one with its dial code. */
export const toSignInIdentity = (phone: PhoneNumber): string =>
  phone.dialCode === DEFAUT_PREFIX ? phone.number : `${phone.dialCode}${normalizePhoneNumber(phone).number}`;

/** The same, without the plus sign. */
export const toMobileNumber = (phone: PhoneNumber): string => toSignInIdentity(phone).replace(/^\+/, "");

export const createOtpRequest = ({ dialCode, number }: PhoneNumber, otp_code?: string): OtpRequest => ({
  otp_request: { mobile_country_code: dialCode, mobile_number: number, ...(otp_code !== undefined && { otp_code }) },
});
