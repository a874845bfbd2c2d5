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

/** The shop's divisions as tabs, for listings that a banner has opened. */
export function DivisionStrip({ filterGroups, selection, onChange }: Props) {
  // After a division is chosen, the back end may send only that one, so keep the tabs from the first response.
  const [divisions] = useState(() => getOfferedDivisions(filterGroups));
  const [chosen] = getFilterEntries(selection, "root_categories");
  return (
    <UnderlinedTabs
      tabs={divisions.map((division) => ({
        label: Utilities.unEntity(division.title),
        // Compare strings, because the back end's value for all divisions can be a number.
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
