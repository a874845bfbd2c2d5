import { CheckoutRepository } from "./CheckoutRepository";
import { waitForPendingOrder } from "./waitForPendingOrder";

let pendingRemovals: Promise<unknown> = Promise.resolve();

/**
 * Removes points that an earlier checkout may have left in the cart. Other changes of the cart don't wait for this
 * request, because the loyalty server can be slow. If it fails, the next checkout tries again.
 */
export function removePointsInBackground(): void {
  const removal = waitForPendingOrder()
    .then(() => CheckoutRepository.create().applyLoyaltyPoint(false))
    .catch(() => {});
  pendingRemovals = Promise.all([pendingRemovals, removal]);
}

export const waitForPointsRemoval = (): Promise<unknown> => pendingRemovals;
