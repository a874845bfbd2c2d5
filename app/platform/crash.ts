import type { ComponentType } from "react";
import { recordCall } from "./recordCall";

/** Crash reports. Failures whose message is in `ignoredMessages` are not worth one. */
export const crash = {
  init: (_address: string, ignoredMessages: string[]): void => recordCall("crash", "init", { ignoredMessages }),
  wrap: <Props extends object>(Root: ComponentType<Props>): ComponentType<Props> => Root,
};
