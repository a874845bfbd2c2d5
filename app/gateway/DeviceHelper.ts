import { StatusBar } from "react-native";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { device } from "../platform/device";
import { digest } from "../platform/digest";
import { MemoryGateway } from "./MemoryGateway";
import { StorageGateway } from "./StorageGateway";

type DeviceModel = {
  manufacture: string;
  device_os: string;
  os_version: string;
  app_version: string;
  is_device: boolean;
  brand: string;
  ip_address: string;
  device_id: string;
  /** SHA-1 of the other values, joined in the order that the back end expects. */
  checksum: string;
};

export const DeviceHelper = {
  hasNotch: (): boolean => device.hasNotch,

  hasDynamicIsland: (): boolean => device.hasDynamicIsland,

  statusBarHeight(): number {
    if (device.os === "ios") return device.hasNotch ? 44 : 20;
    return StatusBar.currentHeight ?? 0;
  },

  /** Height of the home indicator on iPhones without a home button. */
  bottomSpace: (): number => (device.hasNotch ? 34 : 0),

  getVersion: (): string => device.version,

  async getDeviceInfo(): Promise<DeviceModel> {
    const [ip_address, device_id] = await Promise.all([device.getIpAddress(), device.getUniqueId()]);
    const { manufacturer, os, osVersion, version, isEmulator, brand } = device;
    return {
      manufacture: manufacturer,
      device_os: os,
      os_version: osVersion,
      app_version: version,
      is_device: !isEmulator,
      brand,
      ip_address,
      device_id,
      checksum: await digest.sha1(
        [version, manufacturer, os, osVersion, !isEmulator, brand, ip_address, device_id].join(""),
      ),
    };
  },

  /** Adds the device id to all later requests, if the back end has registered the device. */
  async loadDeviceInfoToMemory(): Promise<void> {
    const info = await new StorageGateway().getObject(MEMORY_GATEWAY.DEVICE_INFO, { device_id: "" });
    if (info?.device_id) MemoryGateway.set(MEMORY_GATEWAY.DEVICE_ID, info.device_id);
  },
};
