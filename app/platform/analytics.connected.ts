import { getAnalytics, logEvent, setUserId, setUserProperty } from "@react-native-firebase/analytics";
import type { Analytics } from "./analytics";
import { suppressErrors } from "./suppressErrors";

export const analytics: Analytics = suppressErrors({
  setUserId: (id) => setUserId(getAnalytics(), id),
  setUserProperty: (name, value) => setUserProperty(getAnalytics(), name, value),
  logEvent: (name, record) => logEvent(getAnalytics(), name, record),
});
