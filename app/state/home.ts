import type { CMSItem } from "../domain/catalog/CMSItem";
import { feature, request } from "./feature";

export const home = feature("homeReducers", {
  /** Takes the id of the page: the home page, or one that is opened in its place. */
  getCMS: request<string, CMSItem>("GET_CMS", "getCMSReducer"),
  getFlashSale: request<void, CMSItem>("GET_FLASH_SALE", "getFlashSaleReducer"),
});

export const { getCMS, getFlashSale } = home.creators;

export const { getCMS: selectCMSReducer, getFlashSale: selectFlastSaleReducer } = home.select;
