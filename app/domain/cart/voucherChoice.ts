// Which vouchers a shopper can choose together, and what becomes of those of the cart.

import type { Coupon } from "./Coupon";

const isSameCode = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const includesCode = (codes: readonly string[], code: string) =>
  codes.some((chosen) => isSameCode(chosen, code));

/** The cart's vouchers, then the others on offer. A code that was typed has a card too, or it could not be taken off. */
export function listVouchersAppliedFirst(offers: readonly Coupon[] | undefined, applied: readonly string[]): Coupon[] {
  const named = (offers ?? []).filter(({ code }) => code);
  return [
    ...applied.map((code) => named.find((offer) => isSameCode(offer.code, code)) ?? { code }),
    ...named.filter(({ code }) => !includesCode(applied, code)),
  ];
}

/** One that stands alone keeps all others out, but for those of its kind, which take its place. */
export function isVoucherBlocked(
  { code, discard }: Coupon,
  offers: readonly Coupon[],
  chosen: readonly string[],
): boolean {
  const standsAlone = offers.some((offer) => offer.discard && includesCode(chosen, offer.code));
  return standsAlone && !discard && !includesCode(chosen, code);
}

export function toggleVoucher({ code, discard }: Coupon, chosen: readonly string[], applied: readonly string[]) {
  if (includesCode(chosen, code)) return (discard ? applied : chosen).filter((other) => !isSameCode(other, code));
  return discard ? [code] : [...chosen, code];
}

/**
 * What is chosen once a code is typed: the same as after a tick on its card, and nothing where that can't be ticked. Of
 * a code that isn't on offer the back end knows more.
 */
export function addTypedVoucher(typed: string, offers: readonly Coupon[], chosen: readonly string[]) {
  if (includesCode(chosen, typed)) return chosen;
  const offer = offers.find(({ code }) => isSameCode(code, typed));
  if (!offer) return [...chosen, typed];
  return isVoucherBlocked(offer, offers, chosen) ? undefined : toggleVoucher(offer, chosen, []);
}

/** `previouslyApplied` were the cart's when the shopper chose. */
export type VoucherChoice = { chosen: readonly string[]; previouslyApplied: readonly string[] };

/** What the cart is to hold: vouchers that were ticked on another phone meanwhile stay. */
export const applyVoucherChoice = (applied: readonly string[], { chosen, previouslyApplied }: VoucherChoice) => [
  ...applied.filter((code) => !includesCode([...previouslyApplied, ...chosen], code)),
  ...chosen,
];
