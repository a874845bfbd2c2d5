import { useCallback, useState } from "react";
import {
  type FilterOption,
  findTickedOptions,
  toggleFilterOption,
  untickFilterOption,
} from "../../../domain/catalog/filterChoices";
import type { ScreenProps } from "../../../routing/routeParams";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { FilterFrame } from "./FilterFrame";
import { ListCategoryFilter } from "./ListCategoryFilter";
import { leave } from "./leave";

type Props = ScreenProps<"FilterLevelThreeScreen">;

/** What is below one category. */
export function FilterLevelThreeScreen({ navigation, route }: Props) {
  const { field, category, chosen: opening, onApply } = route.params;
  const [chosen, setChosen] = useState(opening);
  const hasTicked = findTickedOptions(category, new Set(chosen.map(({ value }) => value))).length > 0;
  const toggle = useCallback(
    (option: FilterOption) => setChosen((current) => toggleFilterOption(field, option, current, category.value)),
    [field, category],
  );
  return (
    <FilterFrame
      title={category.title}
      leave={<AppHeaderBackImage onPress={() => leave(navigation)} />}
      onClear={hasTicked ? () => setChosen(untickFilterOption(category, chosen)) : undefined}
      onApply={() => {
        onApply(chosen);
        leave(navigation);
      }}
    >
      <ListCategoryFilter options={category.children} chosen={chosen} onToggle={toggle} />
    </FilterFrame>
  );
}
