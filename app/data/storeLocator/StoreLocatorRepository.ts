import { storeListRecord } from "../../domain/store/storeRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import type { Position } from "../../platform/position";
import { defineRepository, get } from "../repository";

const resource = MagentoResource.StoreLocator;

function appendParameter(query: string, key: string, value: string | number): string {
  const separator = query ? "&" : "";
  return `${query}${separator}${key}=${encodeURIComponent(value)}`;
}

export const StoreLocatorRepository = defineRepository({
  appendQuery: appendParameter,

  getStoreLocator(currentPage?: number, pageSize?: number, searchQuery?: string, location?: Position) {
    if (currentPage === undefined && pageSize === undefined && searchQuery === undefined) {
      return transformClass(get(resource.GetAllStoreLocatorItems()), storeListRecord);
    }
    let query = searchQuery ? appendParameter("", "q", searchQuery) : "";
    if (currentPage && pageSize) {
      query = appendParameter(appendParameter(query, "current_page", currentPage), "page_size", pageSize);
    }
    if (location) query = appendParameter(appendParameter(query, "lat", location.latitude), "lon", location.longitude);
    return transformClass(get(resource.SearchStoreItems(query)), storeListRecord);
  },

  getAllStoreLocator: () => transformClass(get(resource.GetAllStoreLocatorItems()), storeListRecord),
});
