import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

/** Tells the social network that the shop has opened, so that its advertisements can lead into it. */
export const FacebookAppLink = suppressErrors({
  initializeSDK: (): void => recordCall("FacebookAppLink", "initializeSDK"),
});
