import type { AttributeSet, OptionLabel } from "../domain/catalog/catalogRecords";
import type { AppLink, City, District, Province } from "../domain/catalog/contentRecords";
import type { ShopConfig } from "../domain/store/storeRecords";
import { feature, local, request } from "./feature";

export const general = feature("generalReducers", {
  getStoreConfig: request<void, ShopConfig[]>("GET_STORE_CONFIG", "storeConfigReducer"),
  /** Whether the tab bar is hidden. */
  dispatchBlurBottomNav: local("DISPATCH_BLUR_BOTTOM_NAVIGATION", "blurBottomNavReducer", (isBlur: boolean) => ({
    isBlur,
  })),
  registerDevice: request<void, void>("REGISTER_DEVICE"),
  /** JSON of the newest version, `{version, isForceUpdate}`. */
  getCurrentVersion: request<void, string>("GET_CURRENT_VERSION"),
  /** Whether the social network's events are on. */
  getFacebookConfig: request<void, boolean | undefined>("GET_FACEBOOK_CONFIG"),
  /** What an address of the shop leads to. */
  getAppLink: request<string, AppLink>("GET_APP_LINK"),
  getAttributeSet: request<void, AttributeSet>("GET_ATTRIBUTE_SET", "getAttributeSetReducer"),
  getColorAttributeSet: request<void, OptionLabel[]>("GET_COLOR_ATTRIBUTE_SET", "getColorAttributeSetReducer"),
  getProvinces: request<void, Province[]>("GET_PROVINCES", "getProvincesReducer"),
  getCities: request<number | string, City[]>("GET_CITIES", "getCitiesReducer"),
  getDistricts: request<number | string, District[]>("GET_DISTRICTS", "getDistrictsReducer"),
  /** Route of the tab that shows, as the navigator tells it. Nothing else may record one. */
  selectTabBar: local("SELECT_TAB_BAR", "selectTabBarReducer", (stack: string) => stack),
});

export const {
  getStoreConfig,
  dispatchBlurBottomNav,
  registerDevice,
  getCurrentVersion,
  getFacebookConfig,
  getAppLink,
  getAttributeSet,
  getColorAttributeSet,
  getProvinces,
  getCities,
  getDistricts,
  selectTabBar,
} = general.creators;

export const {
  getStoreConfig: selectStoreConfig,
  dispatchBlurBottomNav: selectBlurBottomNav,
  getAttributeSet: selectGetAttributeSet,
  selectTabBar: selectSelectTabBar,
} = general.select;

/** Their slices stay empty: what pages read by `useLoad` and `usePages` stays with the pages. */
export const { getProvinces: selectProvinces, getCities: selectCities, getDistricts: selectDistricts } = general.select;
