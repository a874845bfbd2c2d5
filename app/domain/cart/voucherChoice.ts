import type { Coupon } from "./Coupon";

const isSameVoucherCode = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const includesVoucherCode = (codes: readonly string[], code: string) =>
  codes.some((chosen) => isSameVoucherCode(chosen, code));

/** Also lists applied vouchers that aren't in `offers`. Otherwise, the shopper couldn't remove them. */
export function listVouchersAppliedFirst(offers: readonly Coupon[] | undefined, applied: readonly string[]): Coupon[] {
  const offersWithCode = (offers ?? []).filter(({ code }) => code);
  const appliedVouchers = applied.map(
    (code) => offersWithCode.find((offer) => isSameVoucherCode(offer.code, code)) ?? { code },
  );
  const otherOffers = offersWithCode.filter(({ code }) => !includesVoucherCode(applied, code));
  return [...appliedVouchers, ...otherOffers];
}

/**
 * A voucher with `discard` can't be combined with others. While such a voucher is chosen, all vouchers without
 * `discard` are blocked.
 */
export function isVoucherBlocked(
  { code, discard }: Coupon,
  offers: readonly Coupon[],
  chosen: readonly string[],
): boolean {
  const isDiscardChosen = offers.some((offer) => offer.discard && includesVoucherCode(chosen, offer.code));
  return isDiscardChosen && !discard && !includesVoucherCode(chosen, code);
}

/** A voucher with `discard` can't be combined with others, so it replaces them. */
const addVoucherCode = ({ code, discard }: Coupon, chosen: readonly string[]) => (discard ? [code] : [...chosen, code]);

/** Only called for vouchers that aren't blocked, because the sheet disables the others. */
export function toggleVoucher(voucher: Coupon, chosen: readonly string[], vouchersOfCart: readonly string[]) {
  const isOtherCode = (code: string) => !isSameVoucherCode(code, voucher.code);
  if (!includesVoucherCode(chosen, voucher.code)) return addVoucherCode(voucher, chosen);
  // A voucher with `discard` is the only chosen one. Without it, the choice starts again with the vouchers of the cart.
  if (voucher.discard) return vouchersOfCart.filter(isOtherCode);
  return chosen.filter(isOtherCode);
}

export function addTypedVoucher(typed: string, offers: readonly Coupon[], chosen: readonly string[]) {
  if (includesVoucherCode(chosen, typed)) return chosen;
  const offer = offers.find(({ code }) => isSameVoucherCode(code, typed));
  // Only the back end knows whether a voucher that isn't in `offers` can be combined with others, so always add it.
  if (!offer) return [...chosen, typed];
  return isVoucherBlocked(offer, offers, chosen) ? undefined : addVoucherCode(offer, chosen);
}

export type VoucherChoice = { chosen: readonly string[]; previouslyApplied: readonly string[] };

/**
 * The vouchers of the cart can change while the shopper is choosing. This function adds vouchers from another device to
 * the choice, and leaves out vouchers that the cart no longer has. A removed voucher may have expired, and the back end
 * would then reject the whole choice.
 */
export function applyVoucherChoice(applied: readonly string[], { chosen, previouslyApplied }: VoucherChoice) {
  const addedElsewhere = applied.filter((code) => !includesVoucherCode([...previouslyApplied, ...chosen], code));
  const wasRemovedFromCart = (code: string) =>
    includesVoucherCode(previouslyApplied, code) && !includesVoucherCode(applied, code);
  return [...addedElsewhere, ...chosen.filter((code) => !wasRemovedFromCart(code))];
}
