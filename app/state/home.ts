import type { PageNode } from "../domain/catalog/CMSItem";
import type { FlashSaleRecord } from "../domain/catalog/flashSale";
import type { PointExchange } from "../domain/member/accountRecords";
import { defineFeatureState, defineRequest, defineSessionRequest } from "./feature";

type ContentPageId = string;

export const home = defineFeatureState("homeReducers", {
  /** Loads the content page that the home screen shows. */
  getCMS: defineRequest<ContentPageId, PageNode>("GET_CMS", "getCMSReducer"),
  getFlashSale: defineRequest<void, FlashSaleRecord>("GET_FLASH_SALE", "getFlashSaleReducer"),
  /** Exchanges the member's points for a voucher. The back end decides how many points it takes. */
  exchangePoint: defineSessionRequest<void, PointExchange | undefined>("EXCHANGE_POINT"),
});

export const { getCMS, getFlashSale, exchangePoint } = home.creators;

export const { getCMS: selectCMSReducer, getFlashSale: selectFlastSaleReducer } = home.select;
