import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

/** Events for the social network's advertisements. */
export const socialEvents = suppressErrors({
  log: (name: string, valueToSum: number | undefined, record: Record<string, unknown>): void =>
    recordCall("socialEvents", "log", name, valueToSum, record),
});
