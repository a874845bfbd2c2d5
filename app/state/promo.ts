import type { PageNode } from "../domain/catalog/CMSItem";
import type { PromoRecord } from "../domain/catalog/contentRecords";
import { feature, request } from "./feature";

export const promo = feature("promoReducers", {
  getPromo: request<void, PromoRecord[]>("GET_PROMO", "getPromoReducer"),
  getPromoBanner: request<void, PageNode>("GET_PROMO_BANNER", "getPromoBannerReducer"),
  getClearanceSales: request<void, PageNode>("GET_CLEARANCE_SALES", "getClearanceSalesReducer"),
  getClearanceBanner: request<void, PageNode>("GET_CLEARANCE_BANNER", "getClearanceBannerReducer"),
  /** Answers with a picture's path and the id of the category that it opens. */
  getPromoBuyOneGetOne: request<void, string[]>("GET_PROMO_BUY_ONE_GET_ONE", "getPromoBuyOneGetOneReducer"),
});

export const { getPromo, getPromoBanner, getClearanceSales, getClearanceBanner, getPromoBuyOneGetOne } = promo.creators;

export const {
  getPromo: selectGetPromoReducer,
  getPromoBanner: selectGetPromoBanner,
  getClearanceSales: selectGetClearanceSales,
  getClearanceBanner: selectGetClearanceBanner,
  getPromoBuyOneGetOne: selectPromoBuyOneGetOne,
} = promo.select;
