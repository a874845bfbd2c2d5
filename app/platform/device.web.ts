import Constants from "expo-constants";
import { settings } from "../config/settings";
import type { Device } from "./device";
import { getRandomBytes } from "./getRandomBytes";
import { keyValueStorage } from "./keyValueStorage";
import { toHex } from "./toHex";

const DEVICE_ID = "browserId";

/** A web page has no application id, so it uses the id of the environment that it was built for. */
const appIds: Record<string, string> = { Staging: settings.staging.appId, Production: settings.production.appId };

export const device: Device = {
  applicationId: appIds[settings.environment] ?? settings.integration.appId,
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
    // `crypto.randomUUID` is missing on http pages, for example on a development server.
    const id = keyValueStorage.getString(DEVICE_ID) ?? toHex(getRandomBytes(16));
    keyValueStorage.set(DEVICE_ID, id);
    return id;
  },
  getIpAddress: async () => "",
};
