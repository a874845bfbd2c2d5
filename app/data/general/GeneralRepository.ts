import type { AttributeSet, OptionLabel } from "../../domain/catalog/catalogRecords";
import type { AppLink, City, District, Province } from "../../domain/catalog/contentRecords";
import type { StoreConfig } from "../../domain/store/storeRecords";
import { getAppConfig } from "../../gateway/AppConfig";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, post, repository } from "../repository";

const resource = MagentoResource.General;

export const GeneralRepository = repository({
  async getStoreConfig() {
    const configs = await get<StoreConfig[]>(resource.GetStoreConfig());
    return configs.map((config) => ({ ...config, answered_at: Date.now() }));
  },
  getAttributeSet: () => get<AttributeSet>(resource.GetAttributeSet(getAppConfig().attributeSetId)),
  getColorAttributeSet: () => get<OptionLabel[]>(resource.GetColorAttributeSet()),
  getProvinces: () => get<Province[]>(resource.GetProvinces()),
  getCities: (regionId: string | number) => get<City[]>(resource.GetCities(regionId)),
  getDistricts: (cityId: string | number) => get<District[]>(resource.GetDistricts(cityId)),
  /** Both give a JSON text of `{version, isForceUpdate}`. */
  getPlayStoreVersion: () => get<string>(resource.GetPlayStoreVersion()),
  getAppStoreVersion: () => get<string>(resource.GetAppStoreVersion()),
  getAppLinkbyUrl: (path: string) => get<AppLink>(resource.getAppLinkbyUrl(path)),
  getFacebookConfig: () => get<boolean>(resource.GetFacebookConfig()),
  registerDevice: (device: { device_info: object }) => post<{ status?: boolean }>(resource.registerDevice(), device),
});
