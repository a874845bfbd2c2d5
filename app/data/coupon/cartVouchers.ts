import { CartHelper } from "../../domain/cart/CartHelper";
import { SessionListener } from "../../domain/member/SessionListener";
import { CartRepository } from "../cart/CartRepository";
import { retryUntilAvailable, throwUnlessRejected } from "../unknownOutcome";
import { CouponRepository } from "./CouponRepository";

export const fetchAppliedVouchers = async (): Promise<readonly string[]> =>
  new CartHelper(await CartRepository.create().getCartTotals()).appliedCoupons;

/**
 * Waits for a change of the vouchers. If the back end rejects the change, the cart can also lose the vouchers that it had
 * before. This function then applies these `previousCodes` again. If that gets no response, this function throws that
 * error instead of the rejection, because the vouchers may be missing.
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
