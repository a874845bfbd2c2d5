import type { PageNode } from "../domain/catalog/CMSItem";
import type { FlashSaleRecord } from "../domain/catalog/flashSale";
import type { PointExchange } from "../domain/member/accountRecords";
import { createFeature, defineMemberRequest, defineRequest } from "./feature";

export const home = createFeature("homeReducers", {
  /** Takes the id of the page: the home page, or one that is opened in its place. */
  getCMS: defineRequest<string, PageNode>("GET_CMS", "getCMSReducer"),
  getFlashSale: defineRequest<void, FlashSaleRecord>("GET_FLASH_SALE", "getFlashSaleReducer"),
  /** Takes points from the member, as many as the back end says. */
  exchangePoint: defineMemberRequest<void, PointExchange | undefined>("EXCHANGE_POINT"),
});

export const { getCMS, getFlashSale, exchangePoint } = home.creators;

export const { getCMS: selectCMSReducer, getFlashSale: selectFlastSaleReducer } = home.select;
