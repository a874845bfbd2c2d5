import { StoreLocationHelper } from "../../domain/store/StoreLocationHelper";
import type { Store, StoreList } from "../../domain/store/storeRecords";
import type { Position } from "../../platform/position";
import { getAllStoreLocator, getStoreLocator, getStoreLocatorFilter } from "../../state/storeLocator";
import { createEpic, createListEpic, hasNextPage } from "../createEpic";
import { retryUntilAvailable } from "../unknownOutcome";
import { StoreLocatorRepository } from "./StoreLocatorRepository";

const repository = StoreLocatorRepository.create();

const getEnabledStores = ({ items = [] }: StoreList) => items.filter(({ enabled }) => enabled === true);

function getStoresWithDetails(list: StoreList, position?: Position): Store[] {
  const stores = getEnabledStores(list).map((store) => ({ ...store }));
  StoreLocationHelper.processStoreData(stores, position);
  return stores;
}

export const storeLocatorEpics = {
  getStoreLocatorEpic: createListEpic(
    getStoreLocator,
    async ({ currentPage, pageSize, searchQuery, location }) => {
      const page = await repository.getStoreLocator(currentPage, pageSize, searchQuery, location);
      // Disabled stores aren't shown, but count as part of the page.
      const canLoadMore = hasNextPage(page, { currentPage, pageSize });
      const receivedIds = page.items?.map(({ source_code }) => source_code);
      return { items: getStoresWithDetails(page, location), receivedIds, canLoadMore };
    },
    { canLoadMore: ({ canLoadMore }) => canLoadMore },
  ),
  getStoreLocatorFilterEpic: createEpic(
    getStoreLocatorFilter,
    async () => {
      const list = await repository.getStoreLocator();
      return { ...list, items: getEnabledStores(list) };
    },
    { whileBusy: "drop" },
  ),
  getAllStoreLocatorEpic: createEpic(
    getAllStoreLocator,
    async (location) => {
      const list = await retryUntilAvailable(repository.getAllStoreLocator);
      return { ...list, items: getStoresWithDetails(list, location) };
    },
    { whileBusy: "drop" },
  ),
};
