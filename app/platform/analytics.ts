import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

export type Analytics = {
  setUserId(id: string | null): void;
  setUserProperty(name: string, value: string | null): void;
  logEvent(name: string, record: Record<string, unknown>): void;
};

export const analytics: Analytics = suppressErrors({
  setUserId: (id) => recordCall("analytics", "setUserId", id),
  setUserProperty: (name, value) => recordCall("analytics", "setUserProperty", name, value),
  logEvent: (name, record) => recordCall("analytics", "logEvent", name, record),
});
