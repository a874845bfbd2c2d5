import { requestBackgroundPermissionsAsync, requestForegroundPermissionsAsync } from "expo-location";
import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { appState } from "./appState";
import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  async requestTracking() {
    await waitUntilActive();
    const { granted, status } = await requestTrackingPermissionsAsync();
    return granted ? "authorized" : status;
  },
  requestNotifications: async () => {},
  async requestLocation(use) {
    let { granted } = await requestForegroundPermissionsAsync();
    if (granted && use === "always") granted = (await requestBackgroundPermissionsAsync()).granted;
    return granted ? "granted" : "denied";
  },
};

/** iOS ignores questions about tracking until the application is active, a moment after the app launch. */
function waitUntilActive(): Promise<void> {
  if (appState.current === "active") return Promise.resolve();
  return new Promise((resolve) => {
    const stopListening = appState.onChange((state) => {
      if (state !== "active") return;
      stopListening();
      resolve();
    });
  });
}
