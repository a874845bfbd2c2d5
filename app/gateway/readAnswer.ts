import { NO_ANSWER } from "./isUnanswered";
import type { APIError } from "./ResourceDescriptor";

type Members = Partial<Record<string, unknown>>;

/** What a refusal with a status of success is given, so that nobody takes it for one without an answer. */
const REFUSED = 400;

/** What stands before the back end has answered in its place, or the answer lacks what was asked for. */
const NOT_FROM_SHOP = 502;

/**
 * The one place that reads what an answer means. It gives the body, or throws an `APIError` whose status alone tells a
 * refusal from trouble (`isUnanswered`). A change can be done without a word, and be refused with a status of success; in
 * what is only read the same members belong to the record.
 */
export function readAnswer(answer: { status: number; data?: unknown } | undefined, isChange: boolean): unknown {
  if (!answer) throw NO_ANSWER;
  const { status, data } = answer;
  const body = jsonOf(data);
  if (status < 200 || status >= 300) throw errorOf(status, body);
  // Of what is read, only a 204 says that there is nothing.
  if (!data && (isChange || status === 204)) return null;
  if (body === undefined) throw errorOf(NOT_FROM_SHOP);
  if (isChange && saysNo(body)) throw errorOf(REFUSED, body);
  return body;
}

/** Of an answer without what it is to bring, such as the token of a login: a no or words refuse, anything else is none. */
export const lacking = (body: unknown): APIError =>
  errorOf(saysNo(body) || wordsOf(body) ? REFUSED : NOT_FROM_SHOP, body);

/** The back end writes JSON, whatever it says. Anything else is the page of somebody else, or was cut off. */
function jsonOf(data: unknown): unknown {
  try {
    return typeof data === "string" ? JSON.parse(data) : data;
  } catch {
    return undefined;
  }
}

const membersOf = (body: unknown) => (body ?? {}) as Members;

function saysNo(body: unknown): boolean {
  const { status, success, outcome_code, outcomeCode } = membersOf(body);
  return [body, status, success].includes(false) || [outcome_code, outcomeCode].map(Number).includes(-1);
}

/** What the back end says to the shopper, if anything. */
export function wordsOf(body: unknown): string {
  const { message, outcome_message, outcomeMessage } = membersOf(body);
  // Some services put a record in their place, which no page could show.
  const words = [message, outcome_message, outcomeMessage].find((told) => told && typeof told === "string");
  return (words as string | undefined) ?? "";
}

function errorOf(status: number, body?: unknown): APIError {
  const { code, outcome_code } = membersOf(body) as Partial<Record<string, APIError["code"]>>;
  return { status, message: wordsOf(body), code: code || outcome_code || null };
}
