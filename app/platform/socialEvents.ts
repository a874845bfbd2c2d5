import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

/** Facebook uses these events to measure its advertisements. */
export const socialEvents = suppressErrors({
  log: (name: string, valueToSum: number | undefined, record: Record<string, unknown>): void =>
    recordUnsentCall("socialEvents", "log", name, valueToSum, record),
});
