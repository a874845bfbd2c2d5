import type { APIError } from "./ResourceDescriptor";

export const NO_RESPONSE: APIError = { status: 200, message: "", code: null };

/** After a connection or server error, it is unknown whether the back end has processed the request. */
export const isOutcomeUnknown = ({ status }: APIError): boolean =>
  (status >= 200 && status < 400) || status === 408 || status === 429 || status >= 500;

/** Returns `true` for a time in the future, because it means that the device's clock was set back. */
export function isOlderThan(maxAgeMs: number, since: number): boolean {
  const age = Date.now() - since;
  return age > maxAgeMs || age < 0;
}

const LATE_RESPONSE_MS = 5000;

/** If an error comes this late, the back end may still be processing the request. */
export const isLateResponse = (since: number): boolean => isOlderThan(LATE_RESPONSE_MS, since);

/** After a lost connection, the back end may still be processing the request, even if the error came early. */
export function mayStillBeInProgress(error: APIError, since: number): boolean {
  const isConnectionLost = error.status === NO_RESPONSE.status;
  return isOutcomeUnknown(error) && (isConnectionLost || isLateResponse(since));
}

/** Requests time out after a minute, but the back end can take a little longer to process them. */
const LONGEST_PROCESSING_MS = 90_000;

export const wasSentRecently = (since = 0): boolean => !isOlderThan(LONGEST_PROCESSING_MS, since);
