// One-time passwords: each counts for the number that it went to and for what it was asked for.

import { RequestError, toText } from "../handler.ts";
import type { Member, Shop } from "../records.ts";

/** Every one-time password is this one. */
export const otp = "1234";

const minPasswordLength = 8;

export type CodePurpose = "registration" | "profile" | "password";

/** A number as the world dials it, in digits, without the 0 that is only dialled at home. */
export function toInternationalNumber(number: unknown, dialCode: unknown = "") {
  const code = (toText(dialCode) || "+62").replace(/\D/g, "");
  return `${code}${toText(number).replace(/\D/g, "").replace(/^0/, "")}`;
}

/** Found by e-mail address, or by the number in each way of writing it. */
export function findMember(shop: Shop, name: string): Member | undefined {
  const email = name.trim().toLowerCase();
  if (email.includes("@")) return shop.members.find((member) => member.email === email);
  const digits = name.replace(/\D/g, "");
  if (!digits) return undefined;
  return shop.members.find(({ phone, phonePrefix }) => {
    const code = phonePrefix.replace(/\D/g, "");
    const local = phone.replace(/\D/g, "").replace(/^0/, "");
    return local !== "" && [local, `0${local}`, `${code}${local}`, `${code}0${local}`].includes(digits);
  });
}

export function sendCode({ sentCodes }: Shop, purpose: CodePurpose, number: string) {
  sentCodes.add(`${purpose} ${number}`);
}

/** A code is used up by its first success. */
export function consumeCode({ sentCodes }: Shop, purpose: CodePurpose, number: string, code: unknown) {
  return toText(code) === otp && sentCodes.delete(`${purpose} ${number}`);
}

export const wrongCodeMessage = "Kode salah. Coba lagi.";

export function checkCode(...sent: Parameters<typeof consumeCode>) {
  if (!consumeCode(...sent)) throw new RequestError(400, wrongCodeMessage);
}

export function checkPasswordLength(password: unknown) {
  if (toText(password).length < minPasswordLength) {
    throw new RequestError(400, `Password minimal ${minPasswordLength} karakter`);
  }
}
