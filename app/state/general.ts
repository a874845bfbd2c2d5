import type { AttributeSet, OptionLabel } from "../domain/catalog/catalogRecords";
import type { LinkTarget } from "../domain/catalog/contentRecords";
import type { City, District, Province } from "../domain/member/areaRecords";
import type { ShopConfig } from "../domain/store/storeRecords";
import { defineFeatureState, defineLocalState, defineRequest } from "./feature";

type WebsitePath = string;
type ProvinceId = number | string;
type CityId = number | string;

export const general = defineFeatureState("generalReducers", {
  getStoreConfig: defineRequest<void, ShopConfig[]>("GET_STORE_CONFIG", "storeConfigReducer"),
  /** Not used by any screen. The tab bar doesn't react to it. */
  dispatchBlurBottomNav: defineLocalState(
    "DISPATCH_BLUR_BOTTOM_NAVIGATION",
    "blurBottomNavReducer",
    (isBlur: boolean) => ({ isBlur }),
  ),
  registerDevice: defineRequest<void, void>("REGISTER_DEVICE"),
  /** Returns a JSON text with the newest `version`, and `isForceUpdate`. */
  getCurrentVersion: defineRequest<void, string>("GET_CURRENT_VERSION"),
  /** Returns whether events are reported to Facebook. */
  getFacebookConfig: defineRequest<void, boolean | undefined>("GET_FACEBOOK_CONFIG"),
  getLinkTarget: defineRequest<WebsitePath, LinkTarget>("GET_LINK_TARGET"),
  getAttributeSet: defineRequest<void, AttributeSet>("GET_ATTRIBUTE_SET", "getAttributeSetReducer"),
  getColorAttributeSet: defineRequest<void, OptionLabel[]>("GET_COLOR_ATTRIBUTE_SET", "getColorAttributeSetReducer"),
  getProvinces: defineRequest<void, Province[]>("GET_PROVINCES", "getProvincesReducer"),
  getCities: defineRequest<ProvinceId, City[]>("GET_CITIES", "getCitiesReducer"),
  getDistricts: defineRequest<CityId, District[]>("GET_DISTRICTS", "getDistrictsReducer"),
  /** Stores the route of the selected tab. Only the tab navigator may send this action. */
  selectTabBar: defineLocalState("SELECT_TAB_BAR", "selectTabBarReducer", (stack: string) => stack),
});

export const {
  getStoreConfig,
  dispatchBlurBottomNav,
  registerDevice,
  getCurrentVersion,
  getFacebookConfig,
  getLinkTarget,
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

/** These selectors don't return what `useLoad` or `usePages` has loaded, because both hooks bypass the Redux state. */
export const { getProvinces: selectProvinces, getCities: selectCities, getDistricts: selectDistricts } = general.select;
