import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { mayBackEndStillBeProcessing } from "../../gateway/requestOutcome";
import { StorageGateway } from "../../gateway/StorageGateway";
import { keepTypes, type RecordType } from "../../gateway/transformClass";
import type { CartMerge } from "../../state/cart";
import { isAccepted } from "../unknownOutcome";

const storage = new StorageGateway();

const mergeAttemptRecord = {
  cartId: "",
  customerId: 0,
  /**
   * How many of each product the member's cart contained before the guest's item was added to it. For example, `17: 2`
   * belongs to the guest's item 17.
   */
  initialQuantities: keepTypes<Partial<Record<string, number>>>(),
  vouchers: [""],
  /** When the last change was sent, if the back end may still be processing it. */
  pendingSince: 0,
};

export type MergeAttempt = RecordType<typeof mergeAttemptRecord> & Pick<CartMerge, "cartId" | "customerId">;

/** Returns the saved attempt if it was interrupted. A new attempt has no quantities and vouchers yet. */
export async function findOrCreateAttempt({ cartId, customerId }: CartMerge): Promise<MergeAttempt> {
  const saved = await storage.getObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, mergeAttemptRecord);
  const isSameMerge = saved?.cartId === cartId && saved.customerId === customerId;
  return { ...(isSameMerge && saved), cartId, customerId };
}

const saveAttempt = (attempt: MergeAttempt): void =>
  void storage.saveObject(MEMORY_GATEWAY.UNFINISHED_CART_MERGE, attempt);

export const deleteAttempt = () => void storage.clear(MEMORY_GATEWAY.UNFINISHED_CART_MERGE);

/** Sends a change that adds items to the member's cart. Returns false if the back end rejects it. */
export async function sendMergeChange(attempt: MergeAttempt, change: () => Promise<unknown>): Promise<boolean> {
  const sentAt = Date.now();
  // Save the time before sending the change, because the application can end before the response comes.
  saveAttempt({ ...attempt, pendingSince: sentAt });
  let isPending = false;
  try {
    return await isAccepted(change());
  } catch (error) {
    isPending = mayBackEndStillBeProcessing(error as APIError, sentAt);
    throw error;
  } finally {
    if (!isPending) saveAttempt({ ...attempt, pendingSince: undefined });
  }
}
