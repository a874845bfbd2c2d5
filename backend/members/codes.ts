// One-time passwords: each counts for the number that it went to and for what it was asked for.

import { Refusal, textOf } from "../answer.ts";
import type { Member, Shop } from "../records.ts";

/** Every one-time password is this one. */
export const otp = "1234";

const shortestPassword = 8;

export type Purpose = "registration" | "profile" | "password";

/** A number as the world dials it, in digits, without the 0 that is only dialled at home. */
export function dialled(number: unknown, dialCode: unknown = "") {
  const code = (textOf(dialCode) || "+62").replace(/\D/g, "");
  return `${code}${textOf(number).replace(/\D/g, "").replace(/^0/, "")}`;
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

export function sendCode({ codes }: Shop, purpose: Purpose, number: string) {
  codes.add(`${purpose} ${number}`);
}

/** A code is used up by its first success. */
export function takeCode({ codes }: Shop, purpose: Purpose, number: string, code: unknown) {
  return textOf(code) === otp && codes.delete(`${purpose} ${number}`);
}

export const wrongCode = "Kode salah. Coba lagi.";

export function checkCode(...sent: Parameters<typeof takeCode>) {
  if (!takeCode(...sent)) throw new Refusal(400, wrongCode);
}

export function checkPassword(password: unknown) {
  if (textOf(password).length < shortestPassword) {
    throw new Refusal(400, `Password minimal ${shortestPassword} karakter`);
  }
}
