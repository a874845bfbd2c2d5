import { getStoreLocator, selectGetStoreLocator } from "../../state/storeLocator";
import { flushPendingWork, testShop } from "../testShop";

const path = "GET rest/V1/inventory/sources";

test.each<[args: Parameters<typeof getStoreLocator>, request: string, canLoadMore: boolean]>([
  [[], `${path}/search`, false],
  [
    [1, 5, "", { latitude: -6.2, longitude: 106.8 }],
    `${path}/storeSearch?current_page=1&page_size=5&lat=-6.2&lon=106.8`,
    true,
  ],
  [[1, 5, "mal & toko"], `${path}/storeSearch?q=mal%20%26%20toko&current_page=1&page_size=5`, true],
])("loads the enabled stores for the arguments %j", async (args, request, canLoadMore) => {
  const items = ["A", "B", "C", "D", "E"].map((source_code) => ({ source_code, enabled: source_code !== "B" }));
  const { store, sent } = testShop({ [request]: { items } });
  store.dispatch(getStoreLocator(...args));
  await flushPendingWork();
  expect(sent()).toEqual([request]);
  // The disabled store isn't shown, but counts as part of a full page.
  expect(selectGetStoreLocator(store.getState())).toMatchObject({
    canLoadMore,
    data: { ids: ["A", "C", "D", "E"] },
  });
});
