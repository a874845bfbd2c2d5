import { requestBackgroundPermissionsAsync, requestForegroundPermissionsAsync } from "expo-location";
import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  async requestTracking() {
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
