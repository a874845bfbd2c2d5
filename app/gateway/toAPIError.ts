import { crashReporter } from "../platform/crashReporter";
import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";

/**
 * What a request failed with. Where the shop itself broke over an answer, its words are none for shoppers, and what the
 * request has done is as unknown as without an answer.
 */
export function toAPIError(error: unknown): APIError {
  if (!(error instanceof Error)) return error as APIError;
  console.error(error);
  crashReporter.report(error);
  // The alert has words of its own for that.
  return NO_RESPONSE;
}
