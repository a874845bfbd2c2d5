import Constants from "expo-constants";
import { settings } from "../config/settings";
import type { Device } from "./device";
import { keyValueStorage } from "./keyValueStorage";

const DEVICE_ID = "browserId";

/** A page has no application id of its own: it takes that of the environment it was built for. */
const appIds: Record<string, string> = { Staging: settings.staging.appId, Production: settings.production.appId };

export const device: Device = {
  bundleId: appIds[settings.environment] ?? settings.integration.appId,
  version: Constants.expoConfig?.version ?? "",
  buildNumber: "1",
  os: "android",
  osVersion: navigator.userAgent,
  manufacturer: navigator.vendor,
  brand: "browser",
  isEmulator: false,
  isTablet: false,
  hasNotch: false,
  hasDynamicIsland: false,
  getUniqueId: async () => {
    const id = keyValueStorage.getString(DEVICE_ID) ?? createRandomId();
    keyValueStorage.set(DEVICE_ID, id);
    return id;
  },
  getIpAddress: async () => "",
};

/** Not `randomUUID`, which browsers offer on secure addresses only: the shop may be looked at over plain http. */
function createRandomId(): string {
  return Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, "0")).join("");
}
