import { isUnanswered } from "../gateway/isUnanswered";
import type { APIError } from "../gateway/ResourceDescriptor";
import { getString } from "../theme/getString";

/** Of a change that can't be sent again: without an answer it may have been done, and its failure tells so. */
export const inDoubt = <Answer>(change: Promise<Answer>): Promise<Answer> =>
  change.catch((error: APIError) => {
    throw isUnanswered(error) ? { ...error, message: getString("changeUnknown") } : error;
  });

/**
 * Makes a change that names its end, such as a quantity or a whole record. When nobody answers, it is sent once more: where
 * the first one has arrived, that changes nothing.
 */
export const onceMore = async <Answer>(send: () => Promise<Answer>, again = send): Promise<Answer> =>
  inDoubt(send().catch((error: APIError) => (isUnanswered(error) ? again() : Promise.reject(error))));
