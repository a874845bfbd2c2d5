import type { ComponentType } from "react";
import { recordServiceCall } from "./recordServiceCall";
import { suppressErrors } from "./suppressErrors";

export const crashReporter = suppressErrors({
  init: (_url: string, ignoredMessages: string[]): void => recordServiceCall("crash", "init", { ignoredMessages }),
  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,
  report: (error: unknown): void => recordServiceCall("crash", "report", String(error)),
});
