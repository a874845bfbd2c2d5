import type { APIError } from "../gateway/ResourceDescriptor";
import { isLateResponse, isOlderThan, isOutcomeUnknown } from "../gateway/requestOutcome";
import { getString } from "../theme/getString";

/** Without a response, the change may still have been made. The error message must say so. */
export const explainUnknownOutcome = <Result>(change: Promise<Result>): Promise<Result> =>
  change.catch((error: APIError) => {
    throw isOutcomeUnknown(error)
      ? { ...error, message: getString("changeOutcomeUnknown"), reasons: undefined }
      : error;
  });

/** Returns false if the back end rejects the change, for example because an item can't be bought. */
export async function isAccepted(change: Promise<unknown>): Promise<boolean> {
  try {
    await change;
    return true;
  } catch (error) {
    throwUnlessRejected(error);
    return false;
  }
}

/** A missing response or an expired session isn't a rejection: another attempt may succeed. */
export function throwUnlessRejected(error: unknown): void {
  const { status } = error as APIError;
  if (isOutcomeUnknown(error as APIError) || status === 401) throw error;
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const POLL_PERIOD_MS = 15_000;
const POLL_INTERVAL_MS = 2000;

/** Repeats `check` until its result is final. After 15 seconds, returns the next result in any case. */
export async function pollUntil<Result>(
  isFinal: (result: Result) => boolean,
  check: () => Promise<Result>,
): Promise<Result> {
  const startedAt = Date.now();
  while (true) {
    await wait(POLL_INTERVAL_MS);
    const result = await check();
    if (isFinal(result) || isOlderThan(POLL_PERIOD_MS, startedAt)) return result;
  }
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

const RETRY_PERIOD_MS = 8000;
const RETRY_INTERVAL_MS = 2000;

/**
 * Repeats a request for some seconds, until the back end responds. Only for requests that can safely be sent again. If
 * the back end rejects the request, another attempt wouldn't help. Stops when `canRetry` returns false.
 */
export async function retryUntilAvailable<Result>(send: () => Promise<Result>, canRetry = () => true): Promise<Result> {
  const startedAt = Date.now();
  while (true) {
    try {
      return await send();
    } catch (error) {
      const isFinal = !isOutcomeUnknown(error as APIError) || isOlderThan(RETRY_PERIOD_MS, startedAt);
      if (isFinal || !canRetry()) throw error;
      await wait(RETRY_INTERVAL_MS);
      if (!canRetry()) throw error;
    }
  }
}
