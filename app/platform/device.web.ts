import Constants from "expo-constants";
import { settings } from "../config/settings";
import type { Device } from "./device";
import { keyValueStorage } from "./keyValueStorage";

const DEVICE_ID = "browserId";

/** A web page has no application id, so it uses the id of the environment that it was built for. */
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

/** `crypto.randomUUID` is missing on http pages, for example on a development server. */
function createRandomId(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
}
