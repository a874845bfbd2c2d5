import { isUnanswered } from "../gateway/isUnanswered";
import type { APIError } from "../gateway/ResourceDescriptor";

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
