import type { APIError } from "../gateway/ResourceDescriptor";
import { isLateResponse, isOutcomeUnknown } from "../gateway/requestOutcome";
import { getString } from "../theme/getString";

/** Of a change that can't be sent again: without an answer it may have been done, and its failure tells so. */
export const inDoubt = <Answer>(change: Promise<Answer>): Promise<Answer> =>
  change.catch((error: APIError) => {
    throw isOutcomeUnknown(error) ? { ...error, message: getString("changeOutcomeUnknown") } : error;
  });

const LOOKS = 8;
const LOOK_MS = 2000;

/**
 * Looks for the end of a change that nobody has answered: once, or when it may still be at work as long as that can take.
 * Gives what it has seen last.
 */
export async function lookForEnd<Sight>(
  isAtWork: boolean,
  look: () => Promise<Sight>,
  isEnd: (sight: Sight) => boolean,
): Promise<Sight> {
  if (!isAtWork) return look();
  for (let count = 1; ; count++) {
    await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
    const sight = await look();
    if (isEnd(sight) || count === LOOKS) return sight;
  }
}

/**
 * Makes a change that names its end, such as a quantity or a whole record. When nobody answers, it is sent once more: where
 * the first one has arrived, that changes nothing. After a long wait the shopper is told instead of waiting as long again.
 */
export async function onceMore<Answer>(send: () => Promise<Answer>, again = send): Promise<Answer> {
  const since = Date.now();
  const isWorthIt = (error: APIError) => isOutcomeUnknown(error) && !isLateResponse(since);
  return inDoubt(send().catch((error: APIError) => (isWorthIt(error) ? again() : Promise.reject(error))));
}
