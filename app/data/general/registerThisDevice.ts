import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { DeviceHelper } from "../../gateway/DeviceHelper";
import { StorageGateway } from "../../gateway/StorageGateway";
import { GeneralRepository } from "./GeneralRepository";

/**
 * Sends the device's data to the back end, once for each version of the application. After a failure, the next app
 * launch tries again.
 */
export async function registerThisDevice(): Promise<void> {
  const storage = new StorageGateway();
  const registered = await storage.getObject(MEMORY_GATEWAY.DEVICE_INFO, { device_id: "", app_version: "" });
  if (registered?.device_id && registered.app_version === DeviceHelper.getVersion()) return;
  const device_info = await DeviceHelper.getDeviceInfo();
  await GeneralRepository.create().registerDevice({ device_info });
  await storage.saveObject(MEMORY_GATEWAY.DEVICE_INFO, device_info);
  await DeviceHelper.loadDeviceInfoToMemory();
}
