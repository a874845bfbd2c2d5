import { DEFAUT_PREFIX } from "../../config/memberConstants";

/** As a shopper enters it: the dial code with its plus sign, and the number as it is written at home. */
export type PhoneNumber = { dialCode: string; number: string };

/** Phones fill in a number together with its dial code. Abroad nobody dials the zero that a local number begins with. */
export function dialled({ dialCode, number }: PhoneNumber): PhoneNumber {
  const hasCode = dialCode.startsWith("+") && number.startsWith(dialCode);
  const local = hasCode ? number.slice(dialCode.length).replace(/^0?/, "0") : number;
  return { dialCode, number: dialCode === DEFAUT_PREFIX ? local : local.replace(/^0/, "") };
}
