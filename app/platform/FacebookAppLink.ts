import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

/** Lets advertisements on Facebook open screens of the application. */
export const FacebookAppLink = suppressErrors({
  initializeSDK: (): void => recordCall("FacebookAppLink", "initializeSDK"),
});
