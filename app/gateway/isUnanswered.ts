import type { APIError } from "./ResourceDescriptor";

export const NO_ANSWER: APIError = { status: 200, message: "", code: null };

/**
 * Neither an answer of the shop nor a refusal: what was asked for may have been done. An error of the server without
 * words of the shop comes from what stands before it.
 */
export const isUnanswered = ({ status, message }: APIError): boolean =>
  ((status === 200 || status >= 500) && !message) || status === 502 || status === 504;
