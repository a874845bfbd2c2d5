import { DEFAUT_PREFIX } from "../../config/memberConstants";

/** As a shopper enters it: the dial code with its plus sign, and the number as it is written at home. */
export type PhoneNumber = { dialCode: string; number: string };

/** Abroad nobody dials the zero that a local number begins with. */
export const dialled = ({ dialCode, number }: PhoneNumber): PhoneNumber => ({
  dialCode,
  number: dialCode === DEFAUT_PREFIX ? number : number.replace(/^0/, ""),
});
