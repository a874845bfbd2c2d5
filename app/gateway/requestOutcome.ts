import type { APIError } from "./ResourceDescriptor";

/** Of a request that nobody has answered. */
export const NO_RESPONSE: APIError = { status: 200, message: "", code: null };

/**
 * Neither done nor refused: the line, the server or what stands before it is in trouble, and what was asked for may have
 * been done.
 */
export const isOutcomeUnknown = ({ status }: APIError): boolean =>
  (status >= 200 && status < 400) || status === 408 || status === 429 || status >= 500;

/** Whether something is this old. What seems to come from the future is: the clock was put back. */
export const isOlderThan = (ms: number, since: number): boolean => Date.now() - since > ms || since > Date.now();

const LATE_RESPONSE_MS = 5000;

/** Trouble that comes this late after the request may mean that what was asked for is still at work behind it. */
export const isLateResponse = (since: number): boolean => isOlderThan(LATE_RESPONSE_MS, since);

/** So does a line that is lost, however early. */
export const mayStillBeInProgress = (error: APIError, since: number): boolean =>
  isOutcomeUnknown(error) && (error.status === NO_RESPONSE.status || isLateResponse(since));

/** A request waits a minute for its answer at most, and what it asked for can be at work a little longer. */
const LONGEST_PROCESSING_MS = 90_000;

/** Of what the device remembers as sent. */
export const wasSentRecently = (since = 0): boolean => !isOlderThan(LONGEST_PROCESSING_MS, since);
