import { useState } from "react";
import { ALL_VALUES_TITLE, getFilterEntries } from "../../../domain/catalog/filterSelection";
import type { FilterItemModel, FilterItemValueModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { Utilities } from "../../../gateway/Utilities";
import { UnderlinedTabs } from "../../components/base/UnderlinedTabs";

type Props = {
  filterGroups: readonly FilterItemModel[];
  selection: FilterSelection;
  onChange: (division: FilterItemValueModel) => void;
};

const ALL_DIVISIONS: FilterItemValueModel = { value: "0", title: ALL_VALUES_TITLE, child: [] };

/** The shop's divisions, over a listing that a banner opened. */
export function DivisionStrip({ filterGroups, selection, onChange }: Props) {
  // Once one is chosen, the filters may offer that one alone: the tabs stay as they were at first.
  const [divisions] = useState(() => getOfferedDivisions(filterGroups));
  const [chosen] = getFilterEntries(selection, "root_categories");
  return (
    <UnderlinedTabs
      tabs={divisions.map((division) => ({
        label: Utilities.unEntity(division.title),
        // The back end's own entry for all of them can have a number.
        isActive: String(division.value) === String(chosen?.parentValue ?? ALL_DIVISIONS.value),
        onPress: () => onChange(division),
      }))}
    />
  );
}

function getOfferedDivisions(filterGroups: readonly FilterItemModel[]): FilterItemValueModel[] {
  const divisions = filterGroups.find(({ field }) => field === "root_categories")?.values ?? [];
  const hasAll = divisions.length === 0 || divisions.some(({ title }) => title === ALL_DIVISIONS.title);
  return hasAll ? divisions : [ALL_DIVISIONS, ...divisions];
}
