// How the loyalty programme wants a phone number written, each request in its own way.

import { DEFAUT_PREFIX } from "../../config/memberConstants";
import type { OtpRequest } from "./accountRecords";
import { dialled, type PhoneNumber } from "./phoneNumber";

/** As a member signs in with it: a local number as it is, a foreign one with its dial code. */
export const identityOf = (phone: PhoneNumber): string =>
  phone.dialCode === DEFAUT_PREFIX ? phone.number : `${phone.dialCode}${dialled(phone).number}`;

/** The same, without the plus sign. */
export const mobileNumberOf = (phone: PhoneNumber): string => identityOf(phone).replace(/^\+/, "");

export const otpRequestOf = ({ dialCode, number }: PhoneNumber, otp_code?: string): OtpRequest => ({
  otp_request: { mobile_country_code: dialCode, mobile_number: number, ...(otp_code !== undefined && { otp_code }) },
});
