import { harmless } from "./harmless";
import { recordCall } from "./recordCall";

/** What an advertisement's link carries. */
export type AttributionRecord = { data: { link?: string; af_dp?: string } };

export type Attribution = {
  /** Both listeners must stand before `init`, or the link that started the application is lost. */
  onOpen(report: (record: AttributionRecord) => void): void;
  onInstall(report: (record: unknown) => void): void;
  init(developerKey: string, appStoreId: string): void;
  logEvent(name: string, values: Record<string, unknown>): void;
};

export const attribution: Attribution = harmless({
  onOpen: () => recordCall("attribution", "onOpen"),
  onInstall: () => recordCall("attribution", "onInstall"),
  init: (_developerKey, appStoreId) => recordCall("attribution", "init", appStoreId),
  logEvent: (name, values) => recordCall("attribution", "logEvent", name, values),
});
