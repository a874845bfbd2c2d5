import { isLate, isUnanswered } from "../gateway/isUnanswered";
import type { APIError } from "../gateway/ResourceDescriptor";
import { getString } from "../theme/getString";

/** Of a change that can't be sent again: without an answer it may have been done, and its failure tells so. */
export const inDoubt = <Answer>(change: Promise<Answer>): Promise<Answer> =>
  change.catch((error: APIError) => {
    throw isUnanswered(error) ? { ...error, message: getString("changeUnknown") } : error;
  });

/**
 * Makes a change that names its end, such as a quantity or a whole record. When nobody answers, it is sent once more: where
 * the first one has arrived, that changes nothing. After a long wait the shopper is told instead of waiting as long again.
 */
export async function onceMore<Answer>(send: () => Promise<Answer>, again = send): Promise<Answer> {
  const since = Date.now();
  const isWorthIt = (error: APIError) => isUnanswered(error) && !isLate(since);
  return inDoubt(send().catch((error: APIError) => (isWorthIt(error) ? again() : Promise.reject(error))));
}
