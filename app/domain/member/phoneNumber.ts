import { DEFAUT_PREFIX } from "../../config/memberConstants";

/** As a shopper enters it: the dial code with its plus sign, and the number as it is written at home. */
export type PhoneNumber = { dialCode: string; number: string };

/** Address books write numbers in groups, and put invisible marks of direction around them. */
const removeSeparators = (number: string): string =>
  number.replace(/[\s().\-\u2010-\u2015\u200e\u200f\u202a-\u202e]/g, "");

/** What a local mobile number can begin with beside its dial code, which may be there once more without its plus sign. */
const LOCAL_PREFIX = /^(?:62)?0*(?=8)/;

/**
 * Phones fill in a number together with its dial code; one of the `dialCodes` codes takes the place of the chosen one.
 * Abroad nobody dials the zero that a local number begins with.
 */
export function normalizePhoneNumber(phone: PhoneNumber, dialCodes: readonly string[] = []): PhoneNumber {
  const number = removeSeparators(phone.number);
  const dialCode = dialCodes.find((code) => code.startsWith("+") && number.startsWith(code)) ?? phone.dialCode;
  const hasCode = dialCode.startsWith("+") && number.startsWith(dialCode);
  const local = hasCode ? number.slice(dialCode.length) : number;
  return { dialCode, number: dialCode === DEFAUT_PREFIX ? local.replace(LOCAL_PREFIX, "0") : local.replace(/^0/, "") };
}
