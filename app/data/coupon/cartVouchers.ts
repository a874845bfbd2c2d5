import { CartHelper } from "../../domain/cart/CartHelper";
import { SessionListener } from "../../domain/member/SessionListener";
import { CartRepository } from "../cart/CartRepository";
import { retryUntilAvailable, throwUnlessRejected } from "../unknownOutcome";
import { CouponRepository } from "./CouponRepository";

export const fetchAppliedVouchers = async (): Promise<readonly string[]> =>
  new CartHelper(await CartRepository.create().getCartTotals()).appliedCoupons;

/**
 * Waits for a change of the vouchers. When the back end rejects it, it can also remove the vouchers that the cart had
 * before. This function then applies these `previousCodes` again. If there is no response to that, the error says so
 * instead of naming the reason of the rejection.
 */
export async function keepVouchersIfRejected(change: Promise<unknown>, previousCodes: readonly string[]) {
  const session = SessionListener.getInstance();
  const { sessionId } = session;
  const restoreVouchers = async () => {
    const areRemoved = (await fetchAppliedVouchers()).length === 0;
    // After a sign-out, the shopper has another cart.
    const isSameCart = session.sessionId === sessionId;
    if (areRemoved && isSameCart) await CouponRepository.create().addCouponToCart(previousCodes.join(","));
  };
  try {
    return await change;
  } catch (error) {
    throwUnlessRejected(error);
    if (previousCodes.length > 0) await retryUntilAvailable(restoreVouchers).catch(throwUnlessRejected);
    throw error;
  }
}
