import type { APIError } from "../../gateway/ResourceDescriptor";
import { retryIdempotent } from "../unknownOutcome";

/** Removes a cart item. Status 404 counts as a success, because the item is gone, for example after a lost response. */
export const removeItemWithRetry = (remove: () => Promise<unknown>): Promise<unknown> =>
  retryIdempotent(() =>
    remove().catch((error: APIError) => {
      if (error.status !== 404) throw error;
    }),
  );
