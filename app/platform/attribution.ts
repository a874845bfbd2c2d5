import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

/**
 * Data of the advertisement that opened the application. `af_dp` contains the link that the application must open. Other
 * fields are the parameters of the advertisement, such as `utm_source`.
 */
export type AttributionRecord = { data: { link?: string; af_dp?: string; [parameter: string]: unknown } };

export type Attribution = {
  /** Add both listeners before `init`. Otherwise the link that launched the application is lost. */
  onOpen(listener: (record: AttributionRecord) => void): void;
  onInstall(listener: (record: unknown) => void): void;
  init(developerKey: string, appStoreId: string): void;
  logEvent(name: string, values: Record<string, unknown>): void;
};

export const attribution: Attribution = suppressErrors({
  onOpen: () => recordUnsentCall("attribution", "onOpen"),
  onInstall: () => recordUnsentCall("attribution", "onInstall"),
  init: (_developerKey, appStoreId) => recordUnsentCall("attribution", "init", appStoreId),
  logEvent: (name, values) => recordUnsentCall("attribution", "logEvent", name, values),
});
