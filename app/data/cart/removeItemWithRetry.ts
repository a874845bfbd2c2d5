import type { APIError } from "../../gateway/ResourceDescriptor";
import { retryIdempotent } from "../unknownOutcome";

/**
 * Removes a cart item. If the first response got lost, a 404 for the second attempt counts as a success, because the
 * item is gone.
 */
export function removeItemWithRetry(remove: () => Promise<unknown>): Promise<unknown> {
  const removeAgain = () =>
    remove().catch((error: APIError) => {
      if (error.status !== 404) throw error;
    });
  return retryIdempotent(remove, removeAgain);
}
