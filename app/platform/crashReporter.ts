import type { ComponentType } from "react";
import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export const crashReporter = suppressErrors({
  init: (_url: string, ignoredMessages: string[]): void => recordUnsentCall("crash", "init", { ignoredMessages }),
  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,
  report: (error: unknown): void => recordUnsentCall("crash", "report", String(error)),
});
