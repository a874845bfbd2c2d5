import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

/** Facebook uses these events to measure its advertisements. */
export type SocialEvents = {
  log(name: string, valueToSum: number | undefined, parameters: Record<string, unknown>): void;
};

export const socialEvents: SocialEvents = suppressErrors({
  log: (name, valueToSum, parameters) => recordUnsentCall("socialEvents", "log", name, valueToSum, parameters),
});
