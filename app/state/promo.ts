import type { PageNode } from "../domain/catalog/CMSItem";
import type { PromoRecord } from "../domain/catalog/contentRecords";
import { defineFeatureState, defineRequest } from "./feature";

export const promo = defineFeatureState("promoReducers", {
  getPromo: defineRequest<void, PromoRecord[]>("GET_PROMO", "getPromoReducer"),
  getPromoBanner: defineRequest<void, PageNode>("GET_PROMO_BANNER", "getPromoBannerReducer"),
  getClearanceSales: defineRequest<void, PageNode>("GET_CLEARANCE_SALES", "getClearanceSalesReducer"),
  getClearanceBanner: defineRequest<void, PageNode>("GET_CLEARANCE_BANNER", "getClearanceBannerReducer"),
  /** Returns the path of a picture, and the id of the category that the picture opens. */
  getPromoBuyOneGetOne: defineRequest<void, string[]>("GET_PROMO_BUY_ONE_GET_ONE", "getPromoBuyOneGetOneReducer"),
});

export const { getPromo, getPromoBanner, getClearanceSales, getClearanceBanner, getPromoBuyOneGetOne } = promo.creators;

export const {
  getPromo: selectGetPromoReducer,
  getPromoBanner: selectGetPromoBanner,
  getClearanceSales: selectGetClearanceSales,
  getClearanceBanner: selectGetClearanceBanner,
  getPromoBuyOneGetOne: selectPromoBuyOneGetOne,
} = promo.select;
