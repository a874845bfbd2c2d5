// The requests of the loyalty programme expect the phone number in different formats.

import type { OtpRequest } from "./accountRecords";
import { isIndonesianDialCode, normalizePhoneNumber, type PhoneNumber } from "./phoneNumber";

/** Returns Indonesian numbers without the dial code, and foreign numbers with it. */
export const toSignInIdentity = (phone: PhoneNumber): string =>
  isIndonesianDialCode(phone.dialCode) ? phone.number : `${phone.dialCode}${normalizePhoneNumber(phone).number}`;

export const toMobileNumber = (phone: PhoneNumber): string => toSignInIdentity(phone).replace(/^\+/, "");

export const createOtpRequest = ({ dialCode, number }: PhoneNumber, otp_code?: string): OtpRequest => ({
  otp_request: { mobile_country_code: dialCode, mobile_number: number, ...(otp_code !== undefined && { otp_code }) },
});
