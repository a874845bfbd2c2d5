import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";

type Fields = Partial<Record<string, unknown>>;

/** What a refusal with a status of success is given, so that nobody takes it for one without an answer. */
const REJECTED_STATUS = 400;

/** What stands before the back end has answered in its place, or the answer lacks what was asked for. */
const INVALID_RESPONSE_STATUS = 502;

/**
 * The one place that reads what an answer means. It gives the body, or throws an `APIError` whose status alone tells a
 * refusal from trouble (`isOutcomeUnknown`). A change can be done without a word, and be refused with a status of success; in
 * what is only read the same members belong to the record.
 */
export function parseResponse(response: { status: number; data?: unknown } | undefined, isChange: boolean): unknown {
  if (!response) throw NO_RESPONSE;
  const { status, data } = response;
  const body = parseJsonBody(data);
  if (status < 200 || status >= 300) throw createAPIError(status, body);
  // Of what is read, only a 204 says that there is nothing.
  if (!data && (isChange || status === 204)) return null;
  if (body === undefined) throw createAPIError(INVALID_RESPONSE_STATUS);
  if (isChange && isRejection(body)) throw createAPIError(REJECTED_STATUS, body);
  return body;
}

/** Of an answer without what it is to bring, such as the token of a login: a no or words refuse, anything else is none. */
export const createMissingDataError = (body: unknown): APIError =>
  createAPIError(isRejection(body) || getResponseMessage(body) ? REJECTED_STATUS : INVALID_RESPONSE_STATUS, body);

/** The back end writes JSON, whatever it says. Anything else is the page of somebody else, or was cut off. */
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
  return [body, status, success].includes(false) || [outcome_code, outcomeCode].map(Number).includes(-1);
}

/** What the back end says to the shopper, if anything. */
export function getResponseMessage(body: unknown): string {
  const { message, outcome_message, outcomeMessage } = getFields(body);
  // Some services put a record in their place, which no page could show.
  const words = [message, outcome_message, outcomeMessage].find((told) => told && typeof told === "string");
  return (words as string | undefined) ?? "";
}

function createAPIError(status: number, body?: unknown): APIError {
  const { code, outcome_code } = getFields(body) as Partial<Record<string, APIError["code"]>>;
  return { status, message: getResponseMessage(body), code: code || outcome_code || null };
}
