import { StoreLocationHelper } from "../../domain/store/StoreLocationHelper";
import type { Store, StoreList } from "../../domain/store/storeRecords";
import { getAllStoreLocator, getStoreLocator, getStoreLocatorFilter, type Location } from "../../state/storeLocator";
import { flow, listFlow } from "../flow";
import { StoreLocatorRepository } from "./StoreLocatorRepository";

const repository = StoreLocatorRepository.create();

const openToShoppers = ({ items = [] }: StoreList) => items.filter(({ enabled }) => enabled === true);

/** With distance, address and opening state as the lists show them. */
function described(list: StoreList, location?: Location): Store[] {
  const stores = openToShoppers(list).map((store) => ({ ...store }));
  StoreLocationHelper.processStoreData(stores, location);
  return stores;
}

export const storeLocatorEpics = {
  getStoreLocatorEpic: listFlow(
    getStoreLocator,
    async ({ currentPage, pageSize, searchQuery, location }) => {
      const page = await repository.getStoreLocator(currentPage, pageSize, searchQuery, location);
      // Closed stores count for the size of the page, though they are not shown.
      return { items: described(page, location), isFull: (page.items?.length ?? 0) >= (pageSize ?? Infinity) };
    },
    { canLoadMore: ({ isFull }) => isFull },
  ),
  getStoreLocatorFilterEpic: flow(
    getStoreLocatorFilter,
    async () => {
      const list = await repository.getStoreLocator();
      return { ...list, items: openToShoppers(list) };
    },
    { policy: "drop-while-busy" },
  ),
  getAllStoreLocatorEpic: flow(
    getAllStoreLocator,
    async (location) => {
      const list = await repository.getAllStoreLocator();
      return { ...list, items: described(list, location) };
    },
    { policy: "drop-while-busy" },
  ),
};
