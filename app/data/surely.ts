import { isUnanswered } from "../gateway/isUnanswered";
import type { APIError } from "../gateway/ResourceDescriptor";
import { getString } from "../theme/getString";

/**
 * Makes a change. When nobody answers, a look at what was to change tells whether it has: who is told otherwise makes it
 * once more.
 */
export async function surely<Answer>(
  change: () => Promise<Answer>,
  hasHappened: () => Promise<boolean>,
): Promise<Answer | undefined> {
  try {
    return await change();
  } catch (error) {
    if (isUnanswered(error as APIError) && (await hasHappened().catch(() => false))) return undefined;
    throw error;
  }
}

/** Of a change that can't be sent again: without an answer it may have been done, and its failure tells so. */
export const inDoubt = <Answer>(change: Promise<Answer>): Promise<Answer> =>
  change.catch((error: APIError) => {
    throw isUnanswered(error) ? { ...error, message: getString("changeUnknown") } : error;
  });

/**
 * Makes a change that names its end, such as a quantity or a whole record. When nobody answers, it is sent once more: where
 * the first one has arrived, that changes nothing.
 */
export const onceMore = <Answer>(send: () => Promise<Answer>): Promise<Answer> =>
  inDoubt(send().catch((error: APIError) => (isUnanswered(error) ? send() : Promise.reject(error))));
