import { requestForegroundPermissionsAsync } from "expo-location";
import { PermissionsAndroid } from "react-native";
import type { Permissions } from "./permissions";

export const permissions: Permissions = {
  tracking: async () => "unavailable",
  async notifications() {
    const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
    if (POST_NOTIFICATIONS) await PermissionsAndroid.request(POST_NOTIFICATIONS);
  },
  // One question covers both uses.
  location: async () => ((await requestForegroundPermissionsAsync()).granted ? "granted" : "denied"),
};
