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

  const [initialDraft] = useState(() => splitFilterSelection(selectedFilter, isHidden));
  const [{ fixed, choices }, setDraft] = useState(initialDraft);
  const selection = mergeFilterSelection(fixed, choices);

  // `listFilter` already contains the filters for the initial choices, so request them only after a change.
  const isChanged = choices !== initialDraft.choices;
  const query = isChanged ? { catId, q: keywordSearch, query: selection } : undefined;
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
    selection,
    isLoading,
    choose: (field: string, chosen: readonly FilterChoice[]) =>
      setDraft((draft) => ({ ...draft, choices: { ...draft.choices, [field]: chosen } })),
    clear: () =>
      setDraft({
        fixed: IsFromBanner ? fixed : { ...fixed, product_list_order: undefined },
        choices: {},
      }),
  };
}
