import { useEffect, useState } from "react";
import { SORT_LIST_FILTER_FROM_CAT_ID } from "../../../config/catalogConstants";
import { usePages } from "../../../data/usePages";
import {
  type FilterChoice,
  type FilterChoices,
  mergeFilterSelection,
  NO_CHOICES,
  splitFilterSelection,
} from "../../../domain/catalog/filterChoices";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProductFromCatId } from "../../../state/product";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

const NO_FILTERS: FilterChoices = {};

/** Returns the choices that aren't applied to the listing yet, and the filters that the back end offers for them. */
export function useFilterDraft(params: ScreenProps<"FilterGroup">["route"]["params"]) {
  const { listFilter, catId, keywordSearch, brandPage, IsFromBanner, selectedFilter } = params;
  const hiddenFields = ["am_is_new", brandPage && "brand", IsFromBanner && "root_categories"];
  const isHidden = (field: string) => hiddenFields.includes(field);

  const [initialDraft] = useState(() => splitFilterSelection(selectedFilter, isHidden));
  const [{ fixed, choices }, setDraft] = useState(initialDraft);
  const record = mergeFilterSelection(fixed, choices);

  // `listFilter` already contains the filters for the initial choices, so request them only after a change.
  const isChanged = choices !== initialDraft.choices;
  const query = isChanged ? { catId, q: keywordSearch, query: record } : undefined;
  const { latestPage, error, isLoading } = usePages(getProductFromCatId, query, { keepPreviousData: true });
  useEffect(() => {
    if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error]);

  const offeredGroups = latestPage?.filter_groups?.length ? latestPage.filter_groups : listFilter;
  const groups = offeredGroups.filter(({ field, title, values }) => {
    const hasChoices = (choices[field] ?? NO_CHOICES).length > 0;
    return title && !isHidden(field) && (values.length > 0 || hasChoices);
  });

  return {
    groups,
    choices,
    record,
    isLoading,
    choose: (field: string, chosen: readonly FilterChoice[]) =>
      setDraft((draft) => ({ ...draft, choices: { ...draft.choices, [field]: chosen } })),
    clear: () =>
      setDraft({
        fixed: IsFromBanner ? fixed : { ...fixed, [SORT_LIST_FILTER_FROM_CAT_ID.SORT]: undefined },
        choices: NO_FILTERS,
      }),
  };
}
