import appsFlyer from "react-native-appsflyer";
import type { Attribution } from "./attribution";
import { suppressErrors } from "./suppressErrors";

export const attribution: Attribution = suppressErrors({
  onOpen(listener) {
    appsFlyer.onAppOpenAttribution(({ status, data }) => {
      if (status === "success") listener({ data });
    });
  },
  onInstall(listener) {
    appsFlyer.onInstallConversionData(listener);
  },
  init: (devKey, appId) =>
    appsFlyer.initSdk({
      devKey,
      appId,
      isDebug: __DEV__,
      onInstallConversionDataListener: true,
      // With this listener, links would arrive in another format, and only there.
      onDeepLinkListener: false,
      // On iOS, wait up to a minute until the shopper has answered the question about tracking.
      timeToWaitForATTUserAuthorization: 60,
    }),
  logEvent: (name, values) => appsFlyer.logEvent(name, values),
});
