import { requestBackgroundPermissionsAsync, requestForegroundPermissionsAsync } from "expo-location";
import type { Permissions } from "./permissions";
import { requestTrackingPermission } from "./trackingPermission";

export const permissions: Permissions = {
  requestTracking: requestTrackingPermission,
  requestNotifications: async () => {},
  async requestLocation(use) {
    let { granted } = await requestForegroundPermissionsAsync();
    if (granted && use === "always") granted = (await requestBackgroundPermissionsAsync()).granted;
    return granted ? "granted" : "denied";
  },
};
