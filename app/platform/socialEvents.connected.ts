import { AppEventsLogger, type Params } from "react-native-fbsdk-next";
import type { SocialEvents } from "./socialEvents";
import { suppressErrors } from "./suppressErrors";

export const socialEvents: SocialEvents = suppressErrors({
  log: (name, valueToSum = 0, parameters) => AppEventsLogger.logEvent(name, valueToSum, parameters as Params),
});
