import type { ComponentType } from "react";
import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

export const crashReporter = suppressErrors({
  init: (_address: string, ignoredMessages: string[]): void => recordCall("crash", "init", { ignoredMessages }),
  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,
  report: (error: unknown): void => recordCall("crash", "report", String(error)),
});
