import type { APIError } from "../gateway/ResourceDescriptor";
import { isLateResponse, isOutcomeUnknown } from "../gateway/requestOutcome";
import { getString } from "../theme/getString";

/** Without a response, the change may still have been made. The error message must say so. */
export const explainUnknownOutcome = <Result>(change: Promise<Result>): Promise<Result> =>
  change.catch((error: APIError) => {
    throw isOutcomeUnknown(error) ? { ...error, message: getString("changeOutcomeUnknown") } : error;
  });

const MAX_POLLS = 8;
const POLL_INTERVAL_MS = 2000;

export async function pollUntil<Result>(
  isFinal: (result: Result) => boolean,
  check: () => Promise<Result>,
): Promise<Result> {
  let result: Result;
  let pollCount = 0;
  do {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    result = await check();
    pollCount++;
  } while (!isFinal(result) && pollCount < MAX_POLLS);
  return result;
}

/**
 * Sends a change again if there was no response, so the change must be idempotent. If the first attempt took long,
 * there is no second one, because the shopper has waited long enough. `sendAgain` is the second attempt, if it needs
 * other error handling.
 */
export async function retryIdempotent<Result>(send: () => Promise<Result>, sendAgain = send): Promise<Result> {
  const sentAt = Date.now();
  const response = send().catch((error: APIError) => {
    if (isOutcomeUnknown(error) && !isLateResponse(sentAt)) return sendAgain();
    throw error;
  });
  return explainUnknownOutcome(response);
}
