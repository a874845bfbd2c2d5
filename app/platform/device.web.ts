/*
 * Describes the browser as a device, mostly with fixed values. Its ID is created on first use and
 * then read from `keyValueStorage`.
 */
import Constants from "expo-constants";
import { builtApplicationId } from "../config/selectEnvironment";
import type { Device } from "./device";
import { getRandomBytes } from "./getRandomBytes";
import { keyValueStorage } from "./keyValueStorage";
import { toHex } from "./toHex";

/**
 * Changing this key would give every browser a new ID.
 */
const DEVICE_ID = "browserId";

export const device: Device = {
  applicationId: builtApplicationId,
  version: Constants.expoConfig?.version ?? "",
  buildNumber: "1",
  os: "android",
  osVersion: navigator.userAgent,
  manufacturer: navigator.vendor,
  brand: "browser",
  isEmulator: false,
  hasNotch: false,
  hasDynamicIsland: false,
  getUniqueId: async () => {
    // `crypto.randomUUID` is missing on http pages, for example on a development server.
    const id = keyValueStorage.getString(DEVICE_ID) ?? toHex(getRandomBytes(16));
    // A new ID must be stored before it is returned, or the next call would create another.
    keyValueStorage.set(DEVICE_ID, id);
    return id;
  },
  getIpAddress: async () => "",
};
