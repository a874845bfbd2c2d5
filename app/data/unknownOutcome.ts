import type { APIError } from "../gateway/ResourceDescriptor";
import { isLateResponse, isOutcomeUnknown } from "../gateway/requestOutcome";
import { getString } from "../theme/getString";

/** Of a change that can't be sent again: without an answer it may have been done, and its failure tells so. */
export const explainUnknownOutcome = <Result>(change: Promise<Result>): Promise<Result> =>
  change.catch((error: APIError) => {
    throw isOutcomeUnknown(error) ? { ...error, message: getString("changeOutcomeUnknown") } : error;
  });

const MAX_POLLS = 8;
const POLL_INTERVAL_MS = 2000;

/**
 * Looks for the end of a change that nobody has answered: once, or when it may still be at work as long as that can take.
 * Gives what it has seen last.
 */
export async function pollUntil<Result>(
  isInProgress: boolean,
  check: () => Promise<Result>,
  isFinal: (result: Result) => boolean,
): Promise<Result> {
  if (!isInProgress) return check();
  for (let count = 1; ; count++) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    const result = await check();
    if (isFinal(result) || count === MAX_POLLS) return result;
  }
}

/**
 * Makes a change that names its end, such as a quantity or a whole record. When nobody answers, it is sent once more: where
 * the first one has arrived, that changes nothing. After a long wait the shopper is told instead of waiting as long again.
 */
export async function retryIdempotent<Result>(send: () => Promise<Result>, retry = send): Promise<Result> {
  const since = Date.now();
  const shouldRetry = (error: APIError) => isOutcomeUnknown(error) && !isLateResponse(since);
  return explainUnknownOutcome(
    send().catch((error: APIError) => (shouldRetry(error) ? retry() : Promise.reject(error))),
  );
}
