import { GAParamKey } from "../../../config/analyticsConstants";
import { filterReport } from "../../../domain/catalog/filterSelection";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { GTMGateway } from "../../../integrations/GTMGateway";

const LONGEST_REPORT = 100;

/** Tells which filters are in force when the shopper chooses a filter or an order. */
export function reportFilters(
  label: "Filter Selected" | "Sort Selected",
  selection: FilterSelection,
  groups?: readonly FilterItemModel[],
  sort?: string,
) {
  const filters = (field: string) => filterReport(selection, field, groups);
  GTMGateway.sendNonEnhanceEcommItemEvent(
    "PLP Filter",
    "Choose Filter",
    label,
    "Product Listing Screen",
    [
      { key: GAParamKey.filterKategori, value: filters("cat").slice(0, LONGEST_REPORT) },
      { key: GAParamKey.filterUkuran, value: filters("size") },
      { key: GAParamKey.filterBrand, value: filters("brand") },
      { key: GAParamKey.filterWarna, value: filters("color") },
      { key: GAParamKey.filterHarga, value: filters("price") },
      ...(sort ? [{ key: GAParamKey.filterSort, value: sort }] : []),
    ],
    "choosePLPfilter",
  );
}
