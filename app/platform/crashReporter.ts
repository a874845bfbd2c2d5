/*
 * Passes the ignored messages and each reported error on to `recordUnsentCall`, while `wrap`
 * returns the root component unchanged.
 */
import type { ComponentType } from "react";
import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type CrashReporter = {
  /** All texts of a report pass through `removeSecrets`. */
  init(url: string, ignoredMessages: string[], removeSecrets: (text: string) => string): void;
  wrap(Root: ComponentType): ComponentType;
  report(error: unknown): void;
};

export const crashReporter: CrashReporter = suppressErrors({
  init: (_url, ignoredMessages) => recordUnsentCall("crash", "init", { ignoredMessages }),
  wrap: (Root) => Root,
  // `String` keeps an error's name and message but not its stack, and it also accepts `undefined`.
  report: (error) => recordUnsentCall("crash", "report", String(error)),
});
