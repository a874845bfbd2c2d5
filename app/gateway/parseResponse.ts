import { findReason, type MessageLine, translateMessage } from "./backendMessages";
import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";
import { decodePlainText } from "./Utilities";

type Fields = Partial<Record<string, unknown>>;

/**
 * Status of the error if the back end rejects a change with a success status and a field such as `success: false`. The
 * error can't keep the success status, because that would mean that there was no response.
 */
const REJECTED_STATUS = 400;

/** Status of the error if a response comes from a proxy or lacks the requested data. */
const INVALID_RESPONSE_STATUS = 502;

export const isSuccessStatus = (status: number) => status >= 200 && status < 300;

type Response = { status: number; data?: unknown; config?: { url?: string } };

export function parseResponse(response: Response | undefined, isChange: boolean): unknown {
  if (!response) throw NO_RESPONSE;
  const { status, data, config } = response;
  const body = parseJsonBody(data);
  if (status === 404 && isPathUnavailable(body)) {
    throw createAPIError(hasEncodedSlash(config?.url) ? status : INVALID_RESPONSE_STATUS);
  }
  if (!isSuccessStatus(status)) throw createAPIError(status, body);
  const mayBeEmpty = isChange || status === 204;
  if (!data && mayBeEmpty) return null;
  if (body === undefined) throw createAPIError(INVALID_RESPONSE_STATUS);
  // If a request only reads data, a field such as `success: false` is ordinary data.
  const result = isChange ? unwrapResult(body) : undefined;
  if (isRejection(result)) throw createAPIError(REJECTED_STATUS, result);
  return body;
}

/**
 * The company's modules can send the result of a change as JSON in a text, in a list, or as a list without names:
 * `[false, "message"]`. Several records without a message are data, which can have a `status` of their own.
 */
function unwrapResult(body: unknown): unknown {
  if (typeof body === "string") return unwrapResult(parseJsonBody(body));
  if (!Array.isArray(body)) return body;
  const [result, message] = body;
  if (typeof result !== "object") return { status: result, message };
  const isData = body.length > 1 && findMessageTemplate(result) === "";
  return isData ? undefined : result;
}

/**
 * Creates the error for a response that lacks required data, such as the token after a sign-in. The request counts as
 * rejected only if the response says so or contains a message. Otherwise its outcome is unknown.
 */
export function createMissingDataError(body: unknown): APIError {
  const isRejected = isRejection(body) || findMessageTemplate(body) !== "";
  return createAPIError(isRejected ? REJECTED_STATUS : INVALID_RESPONSE_STATUS, body);
}

/**
 * A change of the password also gets status 401 if the old password is wrong. Then the response has a message, but
 * doesn't name the `resources` that the token can't access.
 */
export function isTokenRejected({ status, data, config }: Response): boolean {
  if (status !== 401) return false;
  if (!config?.url?.endsWith("tavoCustomers/change-password")) return true;
  const body = parseJsonBody(data);
  const { resources } = getResponseFields(getResponseFields(body).parameters);
  return findMessageTemplate(body) === "" || resources !== undefined;
}

/** Returns `undefined` for incomplete JSON and for the HTML page of a proxy. */
function parseJsonBody(data: unknown): unknown {
  try {
    return typeof data === "string" ? JSON.parse(data) : data;
  } catch {
    return undefined;
  }
}

/**
 * Without this check, status 404 would mean that the record doesn't exist, for example because the cart was ordered.
 */
const isPathUnavailable = (body: unknown) => body === undefined || findReason(findMessageTemplate(body)) === "noRoute";

/** Many servers never accept such a path, for example with the product code "AB/12", so another attempt wouldn't help. */
const hasEncodedSlash = (url = "") => /^[^?]*%2F/.test(url);

const getResponseFields = (body: unknown) => (body ?? {}) as Fields;

function isRejection(body: unknown): boolean {
  const { status, success, outcome_code, outcomeCode } = getResponseFields(body);
  const isFalse = [body, status, success].map(String).includes("false");
  // PHP can turn `false` into 0. Without a message, 0 can also be the status of a saved record, such as a new review.
  const isZero = String(success) === "0" || (String(status) === "0" && findMessageTemplate(body) !== "");
  const hasErrorCode = [outcome_code, outcomeCode].map(Number).includes(-1);
  return isFalse || isZero || hasErrorCode;
}

/** Returns "" if the response has no complete message. Then the shop shows a text of its own. */
export const getResponseMessage = (body: unknown): string => joinLines(readMessageLines(body));

const joinLines = (lines: MessageLine[]) => lines.map(({ text }) => text).join("\n");

function readMessageLines(body: unknown): MessageLine[] {
  const { errors, parameters } = getResponseFields(body);
  // If several fields are rejected, only this list contains the reasons.
  const linesOfErrors = Array.isArray(errors) ? errors.flatMap(readMessageLines) : [];
  if (linesOfErrors.length > 0) return linesOfErrors;

  const template = findMessageTemplate(body);
  const reason = findReason(template);
  if (reason === "internalError") return [];
  // `DropDownHolder` recognizes this message by its placeholder.
  if (reason === "unauthorized") return [{ text: template, reason }];
  // The message can contain the name of a product, in which characters are escaped.
  const message = decodePlainText(fillPlaceholders(template, parameters));
  return message === "" ? [] : translateMessage(message);
}

/** Finds "%1" and "%name", but not percentages such as "50%OFF". */
const PLACEHOLDER = /(^|\D)%(\w+)/g;

/**
 * The list `["Kemeja"]` fills "%1 sudah habis", and the object `{ name: "Kemeja" }` fills "%name sudah habis". Returns ""
 * if a value is missing.
 */
function fillPlaceholders(template: string, parameters: unknown): string {
  const values = getResponseFields(Array.isArray(parameters) ? ["", ...parameters] : parameters);
  const names = Array.from(template.matchAll(PLACEHOLDER), ([, , name = ""]) => name);
  const isComplete = names.every((name) => typeof values[name] === "string" || typeof values[name] === "number");
  if (!isComplete) return "";
  return template.replace(PLACEHOLDER, (_match, precedingCharacter, name) => `${precedingCharacter}${values[name]}`);
}

/** Returns "" if the response has no message. Placeholders such as "%1" aren't filled. */
export function findMessageTemplate(body: unknown): string {
  const { message, outcome_message, outcomeMessage } = getResponseFields(body);
  // Ignore messages that aren't texts. Some services send an object, which can't be shown to the shopper.
  const messages = [message, outcome_message, outcomeMessage].filter((value) => typeof value === "string");
  return messages.find((text) => text !== "") ?? "";
}

/**
 * With these statuses, the message comes from a gateway. Gateways write in English, and their messages don't help
 * shoppers.
 */
const GATEWAY_ERRORS = [429, 502, 503, 504];

function createAPIError(status: number, body?: unknown): APIError {
  const { code, outcome_code } = getResponseFields(body) as Partial<Record<string, APIError["code"]>>;
  const lines = GATEWAY_ERRORS.includes(status) ? [] : readMessageLines(body);
  const reasons = lines.flatMap(({ reason }) => reason ?? []);
  return {
    status,
    message: joinLines(lines),
    reasons: reasons.length > 0 ? reasons : undefined,
    code: code || outcome_code || null,
    parameters: getMessageParameters(body),
  };
}

/** If several fields are rejected, returns the values of the first reason. */
function getMessageParameters(body: unknown): unknown {
  const { errors, parameters } = getResponseFields(body);
  const hasReasons = Array.isArray(errors) && errors.length > 0;
  return hasReasons ? getResponseFields(errors[0]).parameters : parameters;
}
