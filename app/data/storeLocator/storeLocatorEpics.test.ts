import { getStoreLocator, selectGetStoreLocator } from "../../state/storeLocator";
import { flushPendingWork, testShop } from "../testShop";

const path = "GET rest/V1/inventory/sources";

test.each<[Parameters<typeof getStoreLocator>, string]>([
  [[], `${path}/search`],
  [
    [1, 5, "", { latitude: -6.2, longitude: 106.8 }],
    `${path}/storeSearch?current_page=1&page_size=5&lat=-6.2&lon=106.8`,
  ],
  [[1, 5, "mal & toko"], `${path}/storeSearch?q=mal%20%26%20toko&current_page=1&page_size=5`],
])("loads the enabled stores for the arguments %j", async (search, request) => {
  const stores = [
    { source_code: "A", enabled: true },
    { source_code: "B", enabled: false },
  ];
  const { store, sent } = testShop({
    [request]: { items: [...stores, ...["C", "D", "E"].map((source_code) => ({ source_code, enabled: true }))] },
  });
  store.dispatch(getStoreLocator(...search));
  await flushPendingWork();
  expect(sent()).toEqual([request]);
  // The disabled store isn't shown, but counts as part of a full page.
  expect(selectGetStoreLocator(store.getState())).toMatchObject({
    canLoadMore: search.length > 0,
    data: { ids: ["A", "C", "D", "E"] },
  });
});
