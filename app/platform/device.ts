export type Device = {
  /** Application id: it picks the environment. */
  bundleId: string;
  version: string;
  buildNumber: string;
  /** The browser counts as Android. */
  os: "android" | "ios";
  osVersion: string;
  manufacturer: string;
  brand: string;
  isEmulator: boolean;
  isTablet: boolean;
  /** Both only ever true on iOS; a dynamic island is a notch too. */
  hasNotch: boolean;
  hasDynamicIsland: boolean;
  getUniqueId(): Promise<string>;
  /** Empty when the device is in no network that tells it. */
  getIpAddress(): Promise<string>;
};

export declare const device: Device;
