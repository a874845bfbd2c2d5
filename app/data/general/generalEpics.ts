import { MEMORY_GATEWAY, StoreConfig } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { StorageGateway } from "../../gateway/StorageGateway";
import { device } from "../../platform/device";
import {
  getAttributeSet,
  getCities,
  getColorAttributeSet,
  getCurrentVersion,
  getDistricts,
  getFacebookConfig,
  getLinkTarget,
  getProvinces,
  getStoreConfig,
  registerDevice,
} from "../../state/general";
import { flow } from "../flow";
import { GeneralRepository } from "./GeneralRepository";
import { registerThisDevice } from "./registerThisDevice";

const repository = GeneralRepository.create();

/** A device without room goes on with the copy of an earlier start. */
const keepOnDevice = (key: string, value: unknown) => void new StorageGateway().saveObject(key, value).catch(() => {});

export const generalEpics = {
  storeConfigEpic: flow(getStoreConfig, repository.getStoreConfig, {
    policy: "drop-while-busy",
    before: ([first]) => first && keepOnDevice(StoreConfig, first),
  }),
  registerDeviceEpic: flow(registerDevice, registerThisDevice),
  getCurrentVersionEpic: flow(
    getCurrentVersion,
    device.os === "ios" ? repository.getAppStoreVersion : repository.getPlayStoreVersion,
  ),
  getFacebookConfigEpic: flow(getFacebookConfig, repository.getFacebookConfig),
  getAppLinkEpic: flow(getLinkTarget, repository.getAppLinkbyUrl),
  // Brands, sizes and colours are looked up in these copies, not in the store.
  getAttributeSetEpic: flow(getAttributeSet, repository.getAttributeSet, {
    before(attributes) {
      MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
      keepOnDevice(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
    },
  }),
  getColorAttributeSetEpic: flow(getColorAttributeSet, repository.getColorAttributeSet, {
    before: (swatches) => MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, swatches),
  }),
  getProvincesEpic: flow(getProvinces, repository.getProvinces),
  getCitiesEpic: flow(getCities, repository.getCities, { policy: "latest-wins" }),
  getDistrictsEpic: flow(getDistricts, repository.getDistricts, { policy: "latest-wins" }),
};
