import { harmless } from "./harmless";
import { recordCall } from "./recordCall";

/** Events for the social network's advertisements. */
export const socialEvents = harmless({
  log: (name: string, valueToSum: number | undefined, record: Record<string, unknown>): void =>
    recordCall("socialEvents", "log", name, valueToSum, record),
});
