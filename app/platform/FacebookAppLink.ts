import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

/** Lets advertisements on Facebook open screens of the application. */
export const FacebookAppLink = suppressErrors({
  initializeSDK: (): void => recordUnsentCall("FacebookAppLink", "initializeSDK"),
});
