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

/** What nobody has answered may have been done, or may still come: its failure tells of the doubt. */
export const inDoubt = <Answer>(change: Promise<Answer>): Promise<Answer> =>
  change.catch((error: APIError) => {
    throw isUnanswered(error) ? { ...error, message: getString("changeUnknown") } : error;
  });
