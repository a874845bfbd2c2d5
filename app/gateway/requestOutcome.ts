import type { APIError } from "./ResourceDescriptor";

/** Status 200 isn't a mistake: rejected requests never have a success status, so this one means "no response". */
export const NO_RESPONSE: APIError = { status: 200, message: "", code: null };

const REQUEST_TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/**
 * After a connection or server error, it is unknown whether the back end has processed the request. Connection errors
 * have a success status, see `NO_RESPONSE`.
 */
export function isOutcomeUnknown({ status }: APIError): boolean {
  const isConnectionError = status >= 200 && status < 400;
  const isTemporaryError = status === REQUEST_TIMEOUT || status === TOO_MANY_REQUESTS;
  const isServerError = status >= 500;
  return isConnectionError || isTemporaryError || isServerError;
}

/** A time in the future also counts as too old, because the device's clock must have been set back. */
export function isOlderThan(maxAgeMs: number, since: number): boolean {
  const age = Date.now() - since;
  return age > maxAgeMs || age < 0;
}

const LATE_RESPONSE_MS = 5000;

/** If an error comes this late, the back end may still be processing the request. */
export const isLateResponse = (sentAt: number): boolean => isOlderThan(LATE_RESPONSE_MS, sentAt);

/** After a lost connection, the back end may still be processing the request, even if the error came early. */
export function mayBackEndStillBeProcessing(error: APIError, sentAt: number): boolean {
  const isConnectionLost = error.status === NO_RESPONSE.status;
  return isOutcomeUnknown(error) && (isConnectionLost || isLateResponse(sentAt));
}

/** Requests time out after a minute, but the back end can take a little longer to process them. */
const LONGEST_PROCESSING_MS = 90_000;

export const wasSentRecently = (sentAt: number | undefined): boolean =>
  sentAt !== undefined && !isOlderThan(LONGEST_PROCESSING_MS, sentAt);
