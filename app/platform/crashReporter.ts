import type { ComponentType } from "react";
import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

/** Crash reports. Failures whose message is in `ignoredMessages` are not worth one. */
export const crashReporter = suppressErrors({
  init: (_address: string, ignoredMessages: string[]): void => recordCall("crash", "init", { ignoredMessages }),
  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,
  /** For what the shop has dealt with, so that nobody else hears of it. */
  report: (error: unknown): void => recordCall("crash", "report", String(error)),
});
