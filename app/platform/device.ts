export type Device = {
  applicationId: string;
  version: string;
  buildNumber: string;
  /** Also "android" in browsers. */
  os: "android" | "ios";
  osVersion: string;
  manufacturer: string;
  brand: string;
  isEmulator: boolean;
  /** Always `false` on Android. A dynamic island counts as a notch too. */
  hasNotch: boolean;
  hasDynamicIsland: boolean;
  getUniqueId(): Promise<string>;
  /** Returns "" in browsers and without Wi-Fi. */
  getIpAddress(): Promise<string>;
};

export declare const device: Device;
