import { useEffect, useState } from "react";
import { usePages } from "../../../data/usePages";
import { type FilterChoice, mergeFilterSelection, splitFilterSelection } from "../../../domain/catalog/filterChoices";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { ScreenProps } from "../../../routing/routeParams";
import { getProductFromCatId } from "../../../state/product";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** Returns choices that aren't applied to the listing yet, and the filters that are available with these choices. */
export function useFilterDraft(params: ScreenProps<"FilterGroup">["route"]["params"]) {
  const { listFilter, catId, keywordSearch, selectedFilter, brandPage, IsFromBanner: hasChosenDepartmentTab } = params;
  // These filters define the listing itself, such as "new products of one brand", so the shopper can't change them.
  const hiddenFields = ["am_is_new", brandPage && "brand", hasChosenDepartmentTab && "root_categories"];
  const isHidden = (field: string) => hiddenFields.includes(field);

  // On a brand's page, for example, `fixed` contains the brand and the sort order, and `choices` the ticked colours.
  const [initial] = useState(() => splitFilterSelection(selectedFilter, isHidden));
  const [{ fixed, choices }, setDraft] = useState(initial);
  const selection = mergeFilterSelection(fixed, choices);

  const hasChanged = choices !== initial.choices;
  // `listFilter` already contains the filters for the initial choices, so request them only after a change.
  const query = hasChanged ? { catId, q: keywordSearch, query: selection } : undefined;
  const { latestPage, error, isLoading } = usePages(getProductFromCatId, query, { keepPreviousData: true });
  useEffect(() => {
    if (error) DropDownHolder.showErrorAlert(error.message);
  }, [error]);

  const availableGroups = latestPage?.filter_groups?.length ? latestPage.filter_groups : listFilter;
  // Also show a filter whose only options are the shopper's earlier choices, so that they can be deselected.
  const hasOptions = ({ field, values }: FilterItemModel) => values.length > 0 || choices[field]?.length;
  const groups = availableGroups.filter((group) => group.title && hasOptions(group) && !isHidden(group.field));

  return {
    groups,
    choices,
    selection,
    isLoading,
    choose: (field: string, chosen: readonly FilterChoice[]) =>
      setDraft((draft) => ({ ...draft, choices: { ...draft.choices, [field]: chosen } })),
    /** Also resets the sort order, except if the shopper has chosen a department tab. */
    clear: () =>
      setDraft({ fixed: hasChosenDepartmentTab ? fixed : { ...fixed, product_list_order: undefined }, choices: {} }),
  };
}
