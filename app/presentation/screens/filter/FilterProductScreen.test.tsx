/*
 * Applies filters on the real screen and checks both what the listing receives and what is
 * reported to analytics.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { FilterProductScreen } from "./FilterProductScreen";

test.each([
  ["with the name of the sort order", "price_asc", "Harga Terendah"],
  ["without a sort order if the products are sorted by relevance", "relevance", undefined],
])("reports the applied filters %s", async (_name, product_list_order, filterSort) => {
  // Both cases spy on the same method, so calls recorded by the previous one are cleared first.
  const report = jest.spyOn(GTMGateway, "sendNonEnhanceEcommItemEvent").mockClear();
  const { wrapper } = testShop({});
  const size = [{ parentValue: "52", child: [{ value: "52", title: "M" }] }];
  // With `false` the screen stays open and does not go back, which is why `navigation` can be
  // undefined here.
  const filterProduct = jest.fn(async () => false);
  const params = { listFilter: [], selectedFilter: { product_list_order, size }, filterProduct };
  const route = { key: "", name: "FilterGroup" as const, params };
  await render(<FilterProductScreen route={route} navigation={undefined as never} />, { wrapper });
  await fireEvent.press(screen.getByRole("button", { name: "Terapkan Filter" }));
  await act(flushPendingWork);

  // Nothing was changed on the screen, so the selection must arrive just as it was passed in.
  expect(filterProduct).toHaveBeenCalledWith(params.selectedFilter);
  expect(report.mock.lastCall?.[0].values).toEqual({
    filterKategori: "Not Available",
    // Analytics expects a space at the end.
    filterUkuran: "M ",
    filterBrand: "Not Available",
    filterWarna: "Not Available",
    filterHarga: "Not Available",
    filterSort,
  });
});
