import { DEFAUT_PREFIX } from "../../config/memberConstants";

/** Such as `{ dialCode: "+62", number: "081298765432" }`. */
export type PhoneNumber = { dialCode: string; number: string };

export const EMPTY_PHONE: PhoneNumber = { dialCode: DEFAUT_PREFIX, number: "" };

/** Also removes the invisible characters with which address books set the text direction. */
const removePhoneSeparators = (number: string): string =>
  number.replace(/[\s().\-\u2010-\u2015\u200e\u200f\u202a-\u202e]/g, "");

/** The start of "+62812…", "62812…", "0812…" or "812…", up to the "8" with which Indonesian mobile numbers begin. */
const LOCAL_PREFIX = /^(?:\+?62)?0*(?=8)/;

/** Some dial codes lack the plus sign. */
export const isIndonesianDialCode = (dialCode: string) => `+${dialCode.replace("+", "")}` === DEFAUT_PREFIX;

/**
 * Autofill can put the dial code into the number itself. If `dialCodes` contains that code, it replaces the selected one:
 * `{ dialCode: "+65", number: "+62 812-9876-5432" }` becomes `{ dialCode: "+62", number: "081298765432" }`.
 */
export function normalizePhoneNumber(phone: PhoneNumber, dialCodes: readonly string[] = []): PhoneNumber {
  const number = removePhoneSeparators(phone.number);
  const knownDialCodes = [...dialCodes, phone.dialCode];
  const includedDialCode = knownDialCodes.find((code) => code.startsWith("+") && number.startsWith(code));
  const dialCode = includedDialCode ?? phone.dialCode;
  const localNumber = includedDialCode ? number.slice(includedDialCode.length) : number;
  // "62812…", "0812…" and "812…" all become "0812…".
  if (isIndonesianDialCode(dialCode)) return { dialCode, number: localNumber.replace(LOCAL_PREFIX, "0") };
  // Leading zeros aren't dialled after a foreign dial code, so remove them.
  return { dialCode, number: localNumber.replace(/^0+/, "") };
}
