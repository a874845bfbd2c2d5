// Which vouchers a shopper can choose together.

import type { Coupon } from "./Coupon";

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const includesCode = (codes: readonly string[], code: string) => codes.some((chosen) => isSame(chosen, code));

/** The offered vouchers, those of the cart first. */
export function sortedVouchers(offers: readonly Coupon[] | undefined, applied: readonly string[]): Coupon[] {
  const named = (offers ?? []).filter(({ code }) => code);
  const isApplied = ({ code }: Coupon) => applied.includes(code);
  return [...named.filter(isApplied), ...named.filter((offer) => !isApplied(offer))];
}

/** One that stands alone keeps all others out, but for those of its kind, which take its place. */
export function isShutOut({ code, discard }: Coupon, offers: readonly Coupon[], chosen: readonly string[]): boolean {
  const standsAlone = offers.some((offer) => offer.discard && includesCode(chosen, offer.code));
  return standsAlone && !discard && !includesCode(chosen, code);
}

export function toggledVoucher({ code, discard }: Coupon, chosen: readonly string[], applied: readonly string[]) {
  if (includesCode(chosen, code)) return (discard ? applied : chosen).filter((other) => !isSame(other, code));
  return discard ? [code] : [...chosen, code];
}

const isNumeric = (text: string) => text !== "" && !Number.isNaN(Number(text));

function isBefore(one: string, other: string): boolean {
  return isNumeric(one) && isNumeric(other) ? Number(one) < Number(other) : one < other;
}

/** A typed voucher can't follow one of a later order that is still chosen. */
export function canFollow(typed: string, offers: readonly Coupon[], chosen: readonly string[]): boolean {
  const orderOf = (offer?: Coupon) => String(offer?.sort_order ?? "");
  const offer = offers.find(({ code }) => code === typed);
  const last = offers.findLast(({ code }) => includesCode(chosen, code));
  return !offer || !last || !isBefore(orderOf(last), orderOf(offer));
}
