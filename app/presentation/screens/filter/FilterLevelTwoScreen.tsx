import { useCallback, useState } from "react";
import { useLatest } from "../../../data/useLatest";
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
import { ListCategoryFilter } from "./ListCategoryFilter";
import { leave } from "./leave";

type Props = ScreenProps<"FilterLevelTwoScreen">;

const LABELS: Record<string, StringKey> = { cat: "category", size: "size", color: "colour", brand: "brand" };

/** The values of one kind of filter. */
export function FilterLevelTwoScreen({ navigation, route }: Props) {
  const { group, chosen: opening, onApply } = route.params;
  const { field, title } = group;
  const [chosen, setChosen] = useState(opening);
  // A value keeps its row while the shopper changes their mind.
  const [options] = useState(() => getFilterOptions(group, opening));
  const [clearings, setClearings] = useState(0);

  const toggle = useCallback(
    (option: FilterOption) => setChosen((current) => toggleFilterOption(field, option, current)),
    [field],
  );
  const latest = useLatest(chosen);
  const open = useCallback(
    (category: FilterOption) =>
      NavigationController.navigate(Routes.FilterLevelThreeScreen, {
        field,
        category,
        chosen: latest.current,
        onApply: setChosen,
      }),
    [field, latest],
  );

  return (
    <FilterFrame
      title={Utilities.convertHtmlToString(title)}
      leave={<AppHeaderBackImage onPress={() => leave(navigation)} />}
      onClear={
        chosen.length > 0
          ? () => {
              setChosen(NO_CHOICES);
              setClearings(clearings + 1);
            }
          : undefined
      }
      onApply={() => {
        onApply(chosen);
        leave(navigation);
      }}
    >
      <ListCategoryFilter
        // The search ends with the choices.
        key={clearings}
        options={options}
        chosen={chosen}
        searchLabel={getString(LABELS[field] ?? "price")}
        isSingle={isSingleChoiceField(field)}
        hasChosenFirst={field === "brand"}
        hasLines={field === "cat"}
        onToggle={toggle}
        onOpen={open}
      />
    </FilterFrame>
  );
}
