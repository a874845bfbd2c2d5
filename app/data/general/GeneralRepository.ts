/*
 * Fetches what the whole shop shares, such as its configuration, attribute options and areas, and
 * registers devices. Most methods pass the pending `get` to a transformer together with the record
 * that describes the answer; the two version calls return the answer as it is. No method uses
 * `this`, so the epics can pass them on as plain functions.
 */
import { AttributeOptions, OptionLabel } from "../../domain/catalog/catalogRecords";
import { linkTargetRecord } from "../../domain/catalog/contentRecords";
import { cityRecord, districtRecord, provinceRecord } from "../../domain/member/areaRecords";
import { shopConfigRecord } from "../../domain/store/storeRecords";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { assertResponse, defineRepository, get, post } from "../repository";

const resource = MagentoResource.General;
const booleanShape = false;

export const GeneralRepository = defineRepository({
  async getStoreConfig() {
    const configs = await transformClassArray(get(resource.GetStoreConfig()), shopConfigRecord);
    // Stamps each configuration with the device's time in milliseconds, so that a saved copy still
    // tells when it was answered.
    return configs.map((config) => ({ ...config, answered_at: Date.now() }));
  },
  // The id of the set is read at each call, not when the module loads.
  getAttributeSet: () =>
    transformClassArray(get(resource.GetAttributeSet(getAppConfig().attributeSetId)), AttributeOptions),
  getColorAttributeSet: () => transformClassArray(get(resource.GetColorAttributeSet()), OptionLabel),
  getProvinces: () => transformClassArray(get(resource.GetProvinces()), provinceRecord),
  getCities: (provinceId: string | number) => transformClassArray(get(resource.GetCities(provinceId)), cityRecord),
  getDistricts: (cityId: string | number) => transformClassArray(get(resource.GetDistricts(cityId)), districtRecord),
  getPlayStoreVersion: () => get<string>(resource.GetPlayStoreVersion()),
  getAppStoreVersion: () => get<string>(resource.GetAppStoreVersion()),
  getAppLinkbyUrl: (path: string) => transformClass(get(resource.getAppLinkbyUrl(path)), linkTargetRecord),
  getFacebookConfig: () => transformClass(get(resource.GetFacebookConfig()), booleanShape),
  // The answer's own `status` decides: false, or an empty answer, doesn't pass as a registration.
  registerDevice: (device: { device_info: object }) =>
    assertResponse(post<{ status?: boolean }>(resource.registerDevice(), device), (response) => response?.status),
});
