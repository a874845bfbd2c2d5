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
      // On iOS, wait for the shopper's answer to the tracking dialog, but at most for 60 seconds.
      timeToWaitForATTUserAuthorization: 60,
    }),
  logEvent: (name, values) => appsFlyer.logEvent(name, values),
});
