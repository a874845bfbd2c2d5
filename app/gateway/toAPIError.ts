import { crashReporter } from "../platform/crashReporter";
import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";

/** An `Error` is a fault in the shop's own code, so the outcome of the request counts as unknown. */
export function toAPIError(error: unknown): APIError {
  if (!(error instanceof Error)) return error as APIError;
  console.error(error);
  crashReporter.report(error);
  return NO_RESPONSE;
}
