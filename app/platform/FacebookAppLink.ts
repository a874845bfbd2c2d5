import { harmless } from "./harmless";
import { recordCall } from "./recordCall";

/** Tells the social network that the shop has opened, so that its advertisements can lead into it. */
export const FacebookAppLink = harmless({
  initializeSDK: (): void => recordCall("FacebookAppLink", "initializeSDK"),
});
