import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";

type Fields = Partial<Record<string, unknown>>;

/** Replaces the success status of a rejected change, which would otherwise count as "outcome unknown". */
const REJECTED_STATUS = 400;

/** For a response that isn't from the back end but from a proxy, or that lacks the requested data. */
const INVALID_RESPONSE_STATUS = 502;

/**
 * Returns the body of the response, or throws an `APIError`. The back end rejects some changes with a success status
 * and fields such as `success: false`. In responses to other requests, these fields are ordinary data.
 */
export function parseResponse(response: { status: number; data?: unknown } | undefined, isChange: boolean): unknown {
  if (!response) throw NO_RESPONSE;
  const { status, data } = response;
  const body = parseJsonBody(data);
  const isSuccess = status >= 200 && status < 300;
  if (!isSuccess) throw createAPIError(status, body);
  const mayBeEmpty = isChange || status === 204;
  if (!data && mayBeEmpty) return null;
  if (body === undefined) throw createAPIError(INVALID_RESPONSE_STATUS);
  if (isChange && isRejection(body)) throw createAPIError(REJECTED_STATUS, body);
  return body;
}

/**
 * For a response that lacks required data, such as the token after a sign-in. Only if the response contains a message,
 * or a field such as `success: false`, the request counts as rejected.
 */
export function createMissingDataError(body: unknown): APIError {
  const isRejected = isRejection(body) || getResponseMessage(body) !== "";
  return createAPIError(isRejected ? REJECTED_STATUS : INVALID_RESPONSE_STATUS, body);
}

/** The back end always sends JSON. Anything else is the page of a proxy, or is incomplete. */
function parseJsonBody(data: unknown): unknown {
  try {
    return typeof data === "string" ? JSON.parse(data) : data;
  } catch {
    return undefined;
  }
}

const getFields = (body: unknown) => (body ?? {}) as Fields;

function isRejection(body: unknown): boolean {
  const { status, success, outcome_code, outcomeCode } = getFields(body);
  const isFalse = [body, status, success].includes(false);
  const hasErrorCode = [outcome_code, outcomeCode].map(Number).includes(-1);
  return isFalse || hasErrorCode;
}

export function getResponseMessage(body: unknown): string {
  const { message, outcome_message, outcomeMessage } = getFields(body);
  // Some services send an object instead of a text, which can't be shown to the shopper.
  const messages = [message, outcome_message, outcomeMessage].filter((value) => typeof value === "string");
  return messages.find((text) => text !== "") ?? "";
}

function createAPIError(status: number, body?: unknown): APIError {
  const { code, outcome_code } = getFields(body) as Partial<Record<string, APIError["code"]>>;
  return { status, message: getResponseMessage(body), code: code || outcome_code || null };
}
