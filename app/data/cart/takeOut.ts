import type { APIError } from "../../gateway/ResourceDescriptor";
import { onceMore } from "../inDoubt";

/** Takes a line out of a cart. Where only the answer to the first try got lost, the second finds nothing to take out. */
export const takeOut = (remove: () => Promise<unknown>) =>
  onceMore(remove, () =>
    remove().catch((error: APIError) => {
      if (error.status !== 404) throw error;
    }),
  );
