// What the rest of the shop counts on once the home page stands. None of it is waited for, and a failure waits for the
// next start.

import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { GeneralRepository } from "../../../data/general/GeneralRepository";
import { ProductRepository } from "../../../data/product/ProductRepository";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { DeviceHelper, type DeviceModel } from "../../../gateway/DeviceHelper";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";

/** Links that campaigns and messages brought wait until there is a page to open them from. */
export function openWaitingLinks(): void {
  MemoryGateway.set("HomeLoaded", true);
  AppsflyerGateway.handleDeeplink();
  InsiderGateway.handleInsiderDeeplink();
}

/** Waits until it is known whether a member is signed in. */
export async function reportScreenView(): Promise<void> {
  if (await CustomerHelper.checkSignedIn()) GTMGateway.sendUserId(CustomerHelper.userId());
  GTMGateway.sendScreenViewEvent("HomeScreen");
}

/** The back end knows each device by the version that it runs. */
export async function processRegisterDevice(): Promise<void> {
  const storage = new StorageGateway();
  const known = await storage.getObject<DeviceModel>(MEMORY_GATEWAY.DEVICE_INFO);
  if (known?.device_id && known.app_version === DeviceHelper.getVersion()) return;
  const device_info = await DeviceHelper.getDeviceInfo();
  const { status } = await GeneralRepository.create().registerDevice({ device_info });
  if (!status) return;
  await storage.saveObject(MEMORY_GATEWAY.DEVICE_INFO, device_info);
  await DeviceHelper.loadDeviceInfoToMemory();
}

/** Listings offer these orders. */
export async function loadDefaultSortData(): Promise<void> {
  const options = await ProductRepository.create().getKlevuSortData();
  if (options?.length) await new StorageGateway().saveObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA, options);
}
