/*
 * Edits the choices of one filter in a local copy, which reaches the caller only through the apply
 * button. Categories with children lead on to the third level, which starts from this copy and,
 * when applied, replaces it. The list gets callbacks that stay the same between renders, so that a
 * tap does not redraw every row.
 */
import { useCallback, useState } from "react";
import { useLatestRef } from "../../../data/useLatestRef";
import {
  type FilterOption,
  getFilterOptions,
  isSingleChoiceField,
  NO_CHOICES,
  toggleFilterOption,
} from "../../../domain/catalog/filterChoices";
import { Utilities } from "../../../gateway/Utilities";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { FilterFrame } from "./FilterFrame";
import { goBackOnce } from "./goBackOnce";
import { ListCategoryFilter } from "./ListCategoryFilter";

type Props = ScreenProps<"FilterLevelTwoScreen">;

/**
 * Fields that are not listed here fall back to the "price" label where this is read.
 */
const SEARCH_LABELS: Record<string, StringKey> = { cat: "category", size: "size", color: "colour", brand: "brand" };

/** The values of one filter, for example all brands. */
export function FilterLevelTwoScreen({ navigation, route }: Props) {
  const { group, chosen: initialChoices, onApply } = route.params;
  const { field, title } = group;
  const [chosen, setChosen] = useState(initialChoices);
  // Don't update the list while the screen is open. Otherwise, an option would disappear when the shopper unticks it.
  const [options] = useState(() => getFilterOptions(group, initialChoices));
  // Only the change of this number matters, not its value.
  const [clearCount, setClearCount] = useState(0);

  // The updater form works on the current choices, so the callback needs no dependency on `chosen`
  // and stays the same after each tap.
  const toggle = useCallback(
    (option: FilterOption) => setChosen((current) => toggleFilterOption(field, option, current)),
    [field],
  );
  // Lets `openSubcategories` read the current choices at the time of the tap. With `chosen` as a
  // dependency instead, the callback would change on each toggle and defeat the `memo` of the
  // rows.
  const latestChosen = useLatestRef(chosen);
  const openSubcategories = useCallback(
    (category: FilterOption) =>
      NavigationController.navigate(Routes.FilterLevelThreeScreen, {
        field,
        category,
        chosen: latestChosen.current,
        onApply: setChosen,
      }),
    [field, latestChosen],
  );
  // `options` was fixed when the screen opened, so the values that were chosen then stay in the
  // list after clearing.
  const clear = () => {
    setChosen(NO_CHOICES);
    setClearCount(clearCount + 1);
  };

  return (
    <FilterFrame
      title={Utilities.convertHtmlToString(title)}
      closeButton={<AppHeaderBackImage onPress={() => goBackOnce(navigation)} />}
      onClear={chosen.length > 0 ? clear : undefined}
      onApply={() => {
        // This is the first moment the caller learns of any change, also of those applied on the
        // third level.
        onApply(chosen);
        goBackOnce(navigation);
      }}
    >
      <ListCategoryFilter
        // A tap on "clear" changes the key, which also empties the search field.
        key={clearCount}
        options={options}
        chosen={chosen}
        searchLabel={getString(SEARCH_LABELS[field] ?? "price")}
        isSingleChoice={isSingleChoiceField(field)}
        isBrandList={field === "brand"}
        hasSeparators={field === "cat"}
        onToggle={toggle}
        onOpenSubcategories={openSubcategories}
      />
    </FilterFrame>
  );
}
