import { crashReporter } from "../platform/crashReporter";
import type { APIError } from "./ResourceDescriptor";
import { NO_RESPONSE } from "./requestOutcome";

/** An `Error` is a fault in the shop's own code, which says nothing about the outcome of the request. */
export function toAPIError(error: unknown): APIError {
  if (!(error instanceof Error)) return error as APIError;
  console.error(error);
  crashReporter.report(error);
  return NO_RESPONSE;
}
