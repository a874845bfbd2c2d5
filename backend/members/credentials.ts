// A one-time password is only valid for one purpose and for the phone number that it was sent to.

import { RequestError, toText } from "../handler.ts";
import type { Member, Shop } from "../records.ts";

export const otpForEverybody = "1234";

const minPasswordLength = 8;

type OtpPurpose = "registration" | "profile" | "password";

const toDigits = (text: unknown) => toText(text).replace(/\D/g, "");

/** Converts "0812-3456", "812-3456" and "+62 812-3456" to "628123456". */
export function toInternationalPhoneNumber(number: unknown, dialCode: unknown) {
  const code = toDigits(dialCode) || "62";
  const includedPrefix = new RegExp(`^(?:0|${code}(?=8))`);
  return `${code}${toDigits(number).replace(includedPrefix, "")}`;
}

/** Accepts an e-mail address, or a phone number with or without its dial code and leading 0. */
export function findMemberByContact(shop: Shop, emailOrPhone: string): Member | undefined {
  const email = emailOrPhone.trim().toLowerCase();
  if (email.includes("@")) return shop.members.find((member) => member.email.toLowerCase() === email);
  const digits = toDigits(emailOrPhone);
  if (!digits) return undefined;
  return shop.members.find(({ phone, phonePrefix }) => {
    const dialCode = toDigits(phonePrefix);
    const number = toInternationalPhoneNumber(phone, phonePrefix).slice(dialCode.length);
    if (number === "") return false;
    return [number, `0${number}`, `${dialCode}${number}`, `${dialCode}0${number}`].includes(digits);
  });
}

export function recordSentOtp({ sentOtps }: Shop, purpose: OtpPurpose, number: string) {
  sentOtps.add(`${purpose} ${number}`);
}

export function checkAndConsumeOtp({ sentOtps }: Shop, purpose: OtpPurpose, number: string, code: unknown) {
  if (toText(code) !== otpForEverybody) return false;
  const wasSent = sentOtps.delete(`${purpose} ${number}`);
  return wasSent;
}

export const wrongCodeMessage = "Kode salah. Coba lagi.";

export function requireCorrectOtp(...args: Parameters<typeof checkAndConsumeOtp>) {
  if (!checkAndConsumeOtp(...args)) throw new RequestError(400, wrongCodeMessage);
}

export function assertPasswordLength(password: unknown) {
  if (toText(password).length < minPasswordLength) {
    throw new RequestError(400, `Password minimal ${minPasswordLength} karakter`);
  }
}
