import type { Store, StoreList } from "../domain/store/storeRecords";
import type { ListData } from "../gateway/DataListTransformation";
import type { Position } from "../platform/position";
import { dataToArray } from "./dataToArray";
import { defineFeatureState, defineRequest } from "./feature";

/** Without a page and a search text, the request loads all stores. */
export type StoreSearchParams = { currentPage?: number; pageSize?: number; searchQuery?: string; location?: Position };

export const storeLocator = defineFeatureState("storeLocationReducers", {
  getStoreLocator: defineRequest<StoreSearchParams, ListData<Store>>("GET_STORE_LOCATOR", "getStoreLocatorReducer", {
    list: { loadMoreType: "LOAD_MORE_STORE_LOCATOR", idField: "source_code", pageFields: [] },
  }).withArguments((currentPage?: number, pageSize?: number, searchQuery?: string, location?: Position) => ({
    currentPage,
    pageSize,
    searchQuery,
    location,
  })),
  getStoreLocatorFilter: defineRequest<void, StoreList>("GET_STORE_LOCATOR_FILTER", "getStoreLocatorFilterReducer"),
  getAllStoreLocator: defineRequest<Position | undefined, StoreList>(
    "GET_ALL_STORE_LOCATOR",
    "getAllStoreLocatorReducer",
  ),
});

export const { getStoreLocator, getAllStoreLocator } = storeLocator.creators;

/** Not used by any screen yet. */
export const { getStoreLocatorFilter } = storeLocator.creators;

export const loadMoreStoreLocator = getStoreLocator.loadMore;

export const { getStoreLocatorFilter: selectGetStoreLocatorFilter, getAllStoreLocator: selectGetAllStoreLocator } =
  storeLocator.select;

/** This selector doesn't return what `useLoad` or `usePages` has loaded, because both hooks bypass the Redux state. */
export const { getStoreLocator: selectGetStoreLocator } = storeLocator.select;

export const storeDataToArray = dataToArray<Store>;
