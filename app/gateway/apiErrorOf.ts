import { crash } from "../platform/crash";
import { NO_ANSWER } from "./isUnanswered";
import type { APIError } from "./ResourceDescriptor";

/**
 * What a request failed with. Where the shop itself broke over an answer, its words are none for shoppers, and what the
 * request has done is as unknown as without an answer.
 */
export function apiErrorOf(error: unknown): APIError {
  if (!(error instanceof Error)) return error as APIError;
  console.error(error);
  crash.report(error);
  // The alert has words of its own for that.
  return NO_ANSWER;
}
