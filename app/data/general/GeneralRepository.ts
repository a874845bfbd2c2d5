import { AttributeOptions, OptionLabel } from "../../domain/catalog/catalogRecords";
import { appLink, city, district, province } from "../../domain/catalog/contentRecords";
import { storeConfig } from "../../domain/store/storeRecords";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { get, post, proven, repository } from "../repository";

const resource = MagentoResource.General;

export const GeneralRepository = repository({
  async getStoreConfig() {
    const configs = await transformClassArray(get(resource.GetStoreConfig()), storeConfig);
    return configs.map((config) => ({ ...config, answered_at: Date.now() }));
  },
  getAttributeSet: () =>
    transformClassArray(get(resource.GetAttributeSet(getAppConfig().attributeSetId)), AttributeOptions),
  getColorAttributeSet: () => transformClassArray(get(resource.GetColorAttributeSet()), OptionLabel),
  getProvinces: () => transformClassArray(get(resource.GetProvinces()), province),
  getCities: (regionId: string | number) => transformClassArray(get(resource.GetCities(regionId)), city),
  getDistricts: (cityId: string | number) => transformClassArray(get(resource.GetDistricts(cityId)), district),
  /** Both give a JSON text of `{version, isForceUpdate}`. */
  getPlayStoreVersion: () => get<string>(resource.GetPlayStoreVersion()),
  getAppStoreVersion: () => get<string>(resource.GetAppStoreVersion()),
  getAppLinkbyUrl: (path: string) => transformClass(get(resource.getAppLinkbyUrl(path)), appLink),
  getFacebookConfig: () => transformClass(get(resource.GetFacebookConfig()), false),
  registerDevice: (device: { device_info: object }) =>
    proven(post<{ status?: boolean }>(resource.registerDevice(), device), (answer) => answer?.status),
});
