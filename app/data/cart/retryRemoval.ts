import type { APIError } from "../../gateway/ResourceDescriptor";
import { retryIdempotent } from "../unknownOutcome";

/** Takes a line out of a cart. Where only the answer to the first try got lost, the second finds nothing to take out. */
export const retryRemoval = (remove: () => Promise<unknown>) =>
  retryIdempotent(remove, () =>
    remove().catch((error: APIError) => {
      if (error.status !== 404) throw error;
    }),
  );
