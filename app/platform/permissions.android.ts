import { requestForegroundPermissionsAsync } from "expo-location";
import { PermissionsAndroid } from "react-native";
import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  requestTracking: async () => "unavailable",
  async requestNotifications() {
    const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
    if (POST_NOTIFICATIONS) await PermissionsAndroid.request(POST_NOTIFICATIONS);
  },
  requestLocation: async () => ((await requestForegroundPermissionsAsync()).granted ? "granted" : "denied"),
};
