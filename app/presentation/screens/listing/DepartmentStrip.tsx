import { useState } from "react";
import { ALL_VALUES_TITLE, getFilterEntries } from "../../../domain/catalog/filterSelection";
import type { FilterItemModel, FilterItemValueModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { Utilities } from "../../../gateway/Utilities";
import { UnderlinedTabs } from "../../components/base/UnderlinedTabs";

type Props = {
  filterGroups: readonly FilterItemModel[];
  selection: FilterSelection;
  onChange: (department: FilterItemValueModel) => void;
};

const ALL_DEPARTMENTS: FilterItemValueModel = { value: "0", title: ALL_VALUES_TITLE, child: [] };

/** The shop's departments as tabs, for listings that a banner has opened. */
export function DepartmentStrip({ filterGroups, selection, onChange }: Props) {
  // After a department is chosen, the back end may send only that one, so keep the tabs from the first response.
  const [departments] = useState(() => getOfferedDepartments(filterGroups));
  // A chosen department is stored as `{ parentValue: "3", child: [{ value: "3", title: "Wanita" }] }`.
  const [chosenDepartment] = getFilterEntries(selection, "root_categories");
  const chosenId = chosenDepartment?.parentValue ?? ALL_DEPARTMENTS.value;
  return (
    <UnderlinedTabs
      tabs={departments.map((department) => ({
        label: Utilities.unEntity(department.title),
        // Compare strings, because the back end's value for all departments can be a number.
        isActive: String(department.value) === String(chosenId),
        onPress: () => onChange(department),
      }))}
    />
  );
}

function getOfferedDepartments(filterGroups: readonly FilterItemModel[]): FilterItemValueModel[] {
  const departments = filterGroups.find(({ field }) => field === "root_categories")?.values ?? [];
  const hasAll = departments.length === 0 || departments.some(({ title }) => title === ALL_DEPARTMENTS.title);
  return hasAll ? departments : [ALL_DEPARTMENTS, ...departments];
}
