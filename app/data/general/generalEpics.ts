/*
 * Connects the general requests with the calls that answer them, and keeps some answers outside
 * the Redux state before their success is dispatched. The configuration is saved on the device,
 * colours are kept in memory, and attributes in both. Cities and districts use "replace", so that
 * after a quick change of province or city only the newest answer counts.
 */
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
import { createEpic } from "../createEpic";
import { GeneralRepository } from "./GeneralRepository";
import { registerThisDevice } from "./registerThisDevice";

const repository = GeneralRepository.create();

/**
 * Saving isn't awaited, so slow storage doesn't hold up the success.
 */
const saveOnDevice = (key: string, value: unknown) => void new StorageGateway().saveObject(key, value);

export const generalEpics = {
  storeConfigEpic: createEpic(getStoreConfig, repository.getStoreConfig, {
    whileBusy: "drop",
    // An empty answer has no first configuration; the copy saved earlier then stays.
    beforeSuccess: ([first]) => first && saveOnDevice(StoreConfig, first),
  }),
  registerDeviceEpic: createEpic(registerDevice, registerThisDevice),
  getCurrentVersionEpic: createEpic(
    getCurrentVersion,
    device.os === "ios" ? repository.getAppStoreVersion : repository.getPlayStoreVersion,
  ),
  getFacebookConfigEpic: createEpic(getFacebookConfig, repository.getFacebookConfig),
  getLinkTargetEpic: createEpic(getLinkTarget, repository.getAppLinkbyUrl),
  // Brands, sizes and colours are looked up in `MemoryGateway`, not in the Redux state.
  getAttributeSetEpic: createEpic(getAttributeSet, repository.getAttributeSet, {
    // Memory is filled at once, so whatever reacts to the success already finds the new attributes
    // there. The copy on the device follows in its own time.
    beforeSuccess(attributes) {
      MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
      saveOnDevice(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
    },
  }),
  getColorAttributeSetEpic: createEpic(getColorAttributeSet, repository.getColorAttributeSet, {
    // Unlike the attributes, colours aren't saved on the device.
    beforeSuccess: (swatches) => MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, swatches),
  }),
  getProvincesEpic: createEpic(getProvinces, repository.getProvinces),
  getCitiesEpic: createEpic(getCities, repository.getCities, { whileBusy: "replace" }),
  getDistrictsEpic: createEpic(getDistricts, repository.getDistricts, { whileBusy: "replace" }),
};
