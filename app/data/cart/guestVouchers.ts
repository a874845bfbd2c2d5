import { CartHelper } from "../../domain/cart/CartHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { appEvents } from "../../platform/appEvents";
import { CouponRepository } from "../coupon/CouponRepository";
import { fetchAppliedVouchers, keepVouchersIfRejected } from "../coupon/cartVouchers";
import { explainUnknownOutcome, retryUntilAvailable, throwUnlessRejected } from "../unknownOutcome";
import { CartRepository } from "./CartRepository";

export async function fetchGuestVouchers(cartId: string): Promise<string[]> {
  try {
    return new CartHelper(await CartRepository.create().getGuestCartTotals(cartId)).appliedCoupons;
  } catch (error) {
    throwUnlessRejected(error);
    return [];
  }
}

/**
 * Replaces the member's vouchers with the guest's, because the guest's are newer. Adds one voucher at a time: if a
 * single one can't be used, the back end rejects the whole request. If it rejects all of them, the member's stay.
 */
export async function applyGuestVouchers(codes: string[], assertSameSession: () => void): Promise<void> {
  if (codes.length === 0) return;
  const memberCodes = await retryUntilAvailable(fetchAppliedVouchers).catch(() => []);
  let acceptedCodes: string[] = [];
  for (const code of codes) {
    assertSameSession();
    const nextCodes = [...acceptedCodes, code];
    try {
      const apply = () => CouponRepository.create().addCouponToCart(nextCodes.join(","));
      const previousCodes = acceptedCodes.length > 0 ? acceptedCodes : memberCodes;
      await explainUnknownOutcome(keepVouchersIfRejected(retryUntilAvailable(apply), previousCodes));
      acceptedCodes = nextCodes;
    } catch (error) {
      appEvents.emit("failure", (error as APIError).message);
    }
  }
}
