/*
 * Lets the shopper pick subcategories of one category in a local copy of the choices. The copy
 * goes back through `onApply` only when the apply button is tapped, so closing the screen drops
 * the changes.
 */
import { useCallback, useState } from "react";
import { deselectFilterOption, type FilterOption, toggleFilterOption } from "../../../domain/catalog/filterChoices";
import type { ScreenProps } from "../../../routing/routeParams";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { FilterFrame } from "./FilterFrame";
import { goBackOnce } from "./goBackOnce";
import { ListCategoryFilter } from "./ListCategoryFilter";

type Props = ScreenProps<"FilterLevelThreeScreen">;

export function FilterLevelThreeScreen({ navigation, route }: Props) {
  const { field, category, chosen: initialChoices, onApply } = route.params;
  const [chosen, setChosen] = useState(initialChoices);
  // What would remain after clearing this category. With 5 choices of which 3 remain, 2 belong
  // here, and the clear button shows.
  const choicesOfOtherCategories = deselectFilterOption(category, chosen);
  const hasChoicesHere = chosen.length > choicesOfOtherCategories.length;
  const toggle = useCallback(
    (option: FilterOption) => setChosen((current) => toggleFilterOption(field, option, current)),
    [field],
  );
  return (
    <FilterFrame
      title={category.title}
      closeButton={<AppHeaderBackImage onPress={() => goBackOnce(navigation)} />}
      onClear={hasChoicesHere ? () => setChosen(choicesOfOtherCategories) : undefined}
      onApply={() => {
        // Hands over the whole list, including the choices of other categories, because the
        // receiver replaces its own list with it.
        onApply(chosen);
        goBackOnce(navigation);
      }}
    >
      <ListCategoryFilter options={category.children} chosen={chosen} onToggle={toggle} />
    </FilterFrame>
  );
}
