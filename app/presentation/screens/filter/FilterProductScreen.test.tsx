import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../data/testShop";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { FilterProductScreen } from "./FilterProductScreen";

test.each([
  ["price_asc", "Harga Terendah"],
  ["relevance", undefined],
])("reports the applied filters with the sort order %s", async (product_list_order, filterSort) => {
  const report = jest.spyOn(GTMGateway, "sendNonEnhanceEcommItemEvent").mockClear();
  const { wrapper } = testShop({});
  const size = [{ parentValue: "52", child: [{ value: "52", title: "M" }] }];
  const filterProduct = jest.fn(async () => false);
  const params = { listFilter: [], selectedFilter: { product_list_order, size }, filterProduct };
  const route = { key: "", name: "FilterGroup" as const, params };
  await render(<FilterProductScreen route={route} navigation={undefined as never} />, { wrapper });
  await fireEvent.press(screen.getByRole("button", { name: "Terapkan Filter" }));
  await act(flushPendingWork);

  expect(filterProduct).toHaveBeenCalledWith(params.selectedFilter);
  const reportedFilters = Object.fromEntries(report.mock.lastCall?.[4]?.map(({ key, value }) => [key, value]) ?? []);
  expect(reportedFilters).toEqual({
    filterKategori: "Not Available",
    filterUkuran: "M ",
    filterBrand: "Not Available",
    filterWarna: "Not Available",
    filterHarga: "Not Available",
    filterSort,
  });
});
