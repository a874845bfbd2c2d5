import { CheckoutHelper } from "../../domain/payment/CheckoutHelper";
import type { Delivery } from "../../state/checkout";
import type { EpicTask } from "../createEpic";
import { CheckoutRepository } from "./CheckoutRepository";
import { waitForPendingOrder } from "./waitForPendingOrder";

type PointsChange = { isUsed: boolean; response: Promise<unknown> };

let pendingChange: PointsChange | undefined;

/** Adds the member's points to the cart, or removes them. Waits until an earlier change is done. */
export function changePoints(isUsed: boolean): Promise<unknown> {
  if (pendingChange?.isUsed === isUsed) return pendingChange.response;
  const send = () => CheckoutRepository.create().applyLoyaltyPoint(isUsed);
  const response = (pendingChange ? pendingChange.response.then(send, send) : send()).finally(() => {
    if (pendingChange === change) pendingChange = undefined;
  });
  const change = { isUsed, response };
  pendingChange = change;
  return response;
}

/**
 * Removes points that an earlier checkout may have left in the cart. Other changes of the cart don't wait for this
 * request, because the loyalty server can be slow. If it fails, the next checkout tries again.
 */
export function removePointsInBackground(): void {
  void waitForPendingOrder()
    .then(() => changePoints(false))
    .catch(() => {});
}

/** If the total contains points that are just being removed, loads it again afterwards. */
export async function loadTotalAfterPointsChange(
  load: () => Promise<Delivery>,
  unlessCancelled: EpicTask["unlessCancelled"] = (call) => call,
): Promise<Delivery> {
  const earlierChange = pendingChange;
  const delivery = await load();
  const change = pendingChange ?? earlierChange;
  if (!change || !new CheckoutHelper(delivery.totals).hasTavoPointApplied()) return delivery;
  await unlessCancelled(change.response.catch(() => {}));
  return loadTotalAfterPointsChange(load, unlessCancelled);
}
