import { DEFAUT_PREFIX } from "../../config/memberConstants";

/** As a shopper enters it: the dial code with its plus sign, and the number as it is written at home. */
export type PhoneNumber = { dialCode: string; number: string };

/** Address books write numbers in groups, and put invisible marks of direction around them. */
export const withoutSeparators = (number: string): string =>
  number.replace(/[\s().\-\u2010-\u2015\u200e\u200f\u202a-\u202e]/g, "");

/** Phones fill in a number together with its dial code. Abroad nobody dials the zero that a local number begins with. */
export function dialled({ dialCode, number: written }: PhoneNumber): PhoneNumber {
  const number = withoutSeparators(written);
  const hasCode = dialCode.startsWith("+") && number.startsWith(dialCode);
  const local = hasCode ? number.slice(dialCode.length).replace(/^0?/, "0") : number;
  return { dialCode, number: dialCode === DEFAUT_PREFIX ? local : local.replace(/^0/, "") };
}
