import { GAParamKey } from "../../../config/analyticsConstants";
import { SORT_ORDER } from "../../../config/catalogConstants";
import { formatFilterForAnalytics } from "../../../domain/catalog/filterSelection";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";

const MAX_CATEGORY_TEXT_LENGTH = 100;

/** Some names in `SORT_ORDER` are misleading: `MOST_VIEWED` sorts by date, and `RATING_SUMMARY` by discount. */
const SORT_ORDER_NAMES = new Map<FilterSelection[string], StringKey>([
  [SORT_ORDER.POPULAR, "popularity"],
  [SORT_ORDER.MOST_VIEWED, "latest"],
  [SORT_ORDER.PRICE_ASC, "lowestPrice"],
  [SORT_ORDER.PRICE_DESC, "highestPrice"],
  [SORT_ORDER.RATING_SUMMARY, "highestDiscount"],
]);

/** Returns the name of a sort order in analytics, or `undefined` when sorting by relevance. */
export function getSortOrderName({ product_list_order }: FilterSelection) {
  const name = SORT_ORDER_NAMES.get(product_list_order);
  return name && getString(name);
}

type Report = {
  label: "Filter Selected" | "Sort Selected";
  selection: FilterSelection;
  groups?: readonly FilterItemModel[];
  sortOrderName?: string;
};

/** Reports all active filters, even if the shopper has changed only one filter or the sort order. */
export function reportFiltersAndSortOrder({ label, selection, groups, sortOrderName }: Report) {
  const getFilterText = (field: string) => formatFilterForAnalytics(selection, field, groups);
  GTMGateway.sendNonEnhanceEcommItemEvent({
    category: "PLP Filter",
    action: "Choose Filter",
    label,
    screen: "Product Listing Screen",
    eventName: "choosePLPfilter",
    values: {
      [GAParamKey.filterKategori]: getFilterText("cat").slice(0, MAX_CATEGORY_TEXT_LENGTH),
      [GAParamKey.filterUkuran]: getFilterText("size"),
      [GAParamKey.filterBrand]: getFilterText("brand"),
      [GAParamKey.filterWarna]: getFilterText("color"),
      [GAParamKey.filterHarga]: getFilterText("price"),
      ...(sortOrderName && { [GAParamKey.filterSort]: sortOrderName }),
    },
  });
}
