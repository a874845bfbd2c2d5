import { memo } from "react";
import type { FilterItemValueModel } from "../../domain/Listing";
import { UnderlinedTabs } from "./UnderlinedTabs";

type Props = {
  /** What the filter for the shop's divisions offers in this listing. */
  divisions: readonly FilterItemValueModel[];
  activeTitle: string;
  onChange: (division: FilterItemValueModel) => void;
};

export const ALL_DIVISIONS: FilterItemValueModel = { value: "0", title: "Semua", child: [] };

/** The divisions of a listing that a banner opened. */
export const DivisionStrip = memo(function DivisionStrip({ divisions, activeTitle, onChange }: Props) {
  const hasAll = divisions.length === 0 || divisions.some(({ title }) => title === ALL_DIVISIONS.title);
  const offered = hasAll ? divisions : [ALL_DIVISIONS, ...divisions];
  return (
    <UnderlinedTabs
      tabs={offered.map((division) => ({
        label: division.title,
        isActive: division.title === activeTitle,
        onPress: () => onChange(division),
      }))}
    />
  );
});
