import type { APIError } from "./ResourceDescriptor";

/** Neither an answer of the shop nor a refusal: what was asked for may have been done. */
export const isUnanswered = ({ status, message }: APIError): boolean =>
  (status === 200 && !message) || status === 502 || status === 504;
