import { useEffect, useState } from "react";
import { usePages } from "../../../data/usePages";
import {
  type FilterChoice,
  mergeFilterSelection,
  NO_CHOICES,
  splitFilterSelection,
} from "../../../domain/catalog/filterChoices";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProductFromCatId } from "../../../state/product";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** Returns choices that aren't applied to the listing yet, and the filters that are available with these choices. */
export function useFilterDraft(params: ScreenProps<"FilterGroup">["route"]["params"]) {
  const { listFilter, catId, keywordSearch, brandPage, IsFromBanner, selectedFilter } = params;
  const hiddenFields = ["am_is_new", brandPage && "brand", IsFromBanner && "root_categories"];
  const isHidden = (field: string) => hiddenFields.includes(field);

  const [initial] = useState(() => splitFilterSelection(selectedFilter, isHidden));
  /** What the shopper has ticked, by the filter's field. */
  const [choices, setChoices] = useState(initial.choices);
  /** The rest of the selection, for example the sort order. */
  const [fixed, setFixed] = useState(initial.fixed);
  const selection = mergeFilterSelection(fixed, choices);

  // `listFilter` already contains the filters for the initial choices, so request them only after a change.
  const query = choices === initial.choices ? undefined : { catId, q: keywordSearch, query: selection };
  const { latestPage, error, isLoading } = usePages(getProductFromCatId, query, { keepPreviousData: true });
  useEffect(() => {
    if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error]);

  const offeredGroups = latestPage?.filter_groups?.length ? latestPage.filter_groups : listFilter;
  const groups = offeredGroups.filter(({ field, title, values }) => {
    const hasOptions = values.length > 0 || (choices[field] ?? NO_CHOICES).length > 0;
    return title && hasOptions && !isHidden(field);
  });

  return {
    groups,
    choices,
    selection,
    isLoading,
    choose: (field: string, chosen: readonly FilterChoice[]) =>
      setChoices((current) => ({ ...current, [field]: chosen })),
    clear() {
      setChoices({});
      // Listings of a banner keep their sort order.
      if (!IsFromBanner) setFixed({ ...fixed, product_list_order: undefined });
    },
  };
}
