import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type Analytics = {
  setUserId(id: string | null): void;
  setUserProperty(name: string, value: string | null): void;
  logEvent(name: string, record: Record<string, unknown>): void;
};

export const analytics: Analytics = suppressErrors({
  setUserId: (id) => recordUnsentCall("analytics", "setUserId", id),
  setUserProperty: (name, value) => recordUnsentCall("analytics", "setUserProperty", name, value),
  logEvent: (name, record) => recordUnsentCall("analytics", "logEvent", name, record),
});
