import { AppLink, Settings } from "react-native-fbsdk-next";
import type { FacebookAppLink as Interface } from "./FacebookAppLink";
import { suppressErrors } from "./suppressErrors";

export const FacebookAppLink: Interface = suppressErrors({
  initializeSDK: () => Settings.initializeSDK(),
  fetchUrl: () => AppLink.fetchDeferredAppLink(),
});
