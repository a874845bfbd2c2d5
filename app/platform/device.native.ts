import NetInfo, { NetInfoStateType } from "@react-native-community/netinfo";
import * as Application from "expo-application";
import * as Hardware from "expo-device";
import { Platform } from "react-native";
import { initialWindowMetrics } from "react-native-safe-area-context";
import type { Device } from "./device";

const isIos = Platform.OS === "ios";
const isTablet = Hardware.deviceType === Hardware.DeviceType.TABLET;

// Shows whether an iPhone has a notch or a dynamic island. The status bar is 44 to 50 high with a notch, at least 59
// with a dynamic island, and 20 otherwise.
const topInset = isIos && !isTablet ? (initialWindowMetrics?.insets.top ?? 0) : 0;

export const device: Device = {
  applicationId: Application.applicationId ?? "",
  version: Application.nativeApplicationVersion ?? "",
  buildNumber: Application.nativeBuildVersion ?? "",
  os: isIos ? "ios" : "android",
  osVersion: Hardware.osVersion ?? "",
  manufacturer: Hardware.manufacturer ?? "",
  brand: Hardware.brand ?? "",
  isEmulator: !Hardware.isDevice,
  hasNotch: topInset >= 44,
  hasDynamicIsland: topInset >= 59,
  getUniqueId: async () => (isIos ? ((await Application.getIosIdForVendorAsync()) ?? "") : Application.getAndroidId()),
  getIpAddress: async () => {
    const network = await NetInfo.fetch();
    return (network.type === NetInfoStateType.wifi && network.details?.ipAddress) || "";
  },
};
