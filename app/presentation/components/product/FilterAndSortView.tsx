import { memo } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SORT_LIST_FILTER_FROM_CAT_ID, SORT_ORDER } from "../../../config/catalogConstants";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import type { FilterSelection } from "../../../domain/catalog/listingQuery";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../base/BaseText";
import { Touchable } from "../base/Touchable";
import { reportFiltersAndSortOrder } from "./reportFiltersAndSortOrder";
import { type SortChoice, useSavedSortOptions } from "./useSavedSortOptions";

export type SortProps = {
  sortCode?: string;
  /** Number of filter groups with active filters. */
  filterCount: number;
  selectedFilter: FilterSelection;
  filterGroups?: readonly FilterItemModel[];
  isBrandPage?: boolean;
  isFromSearch?: boolean;
  confirmSortOrder: (key: string, code: string, title: string) => void;
};

export const FilterAndSortView = memo(function FilterAndSortView(props: SortProps & { onPressSort: () => void }) {
  const { sortCode, confirmSortOrder, onPressSort } = props;
  const options = getOfferedSortOptions(useSavedSortOptions(), props);

  const selectSortOrder = ({ sort_order, direction: code, title }: SortChoice) => {
    confirmSortOrder(sort_order, code, title);
    onPressSort();
    const { selectedFilter: selection, filterGroups: groups } = props;
    reportFiltersAndSortOrder({ label: "Sort Selected", selection, groups, sortOrderName: title });
  };

  return (
    <ScrollView accessibilityRole="radiogroup" style={styles.list} contentContainerStyle={styles.rows}>
      {options.map((option) => (
        <Touchable
          key={option.direction}
          accessibilityRole="radio"
          aria-checked={option.direction === sortCode}
          style={styles.row}
          onPress={() => selectSortOrder(option)}
        >
          <BaseText style={styles.title}>{option.title}</BaseText>
          {option.direction === sortCode && <appImage.Icons.CheckCircles width={20} height={20} />}
        </Touchable>
      ))}
    </ScrollView>
  );
});

/** Brand pages and filtered lists can't be sorted by relevance. A search always can, and offers this order last. */
function getOfferedSortOptions(
  options: SortChoice[],
  { filterCount, isBrandPage, isFromSearch }: SortProps,
): SortChoice[] {
  const otherOptions = options.filter(({ direction }) => direction !== SORT_ORDER.RELATE);
  if (isFromSearch) return [...otherOptions, RELEVANCE];
  return isBrandPage || filterCount > 0 ? otherOptions : options;
}

const RELEVANCE: SortChoice = {
  sort_order: SORT_LIST_FILTER_FROM_CAT_ID.SORT,
  direction: SORT_ORDER.RELATE,
  title: getString("relevance"),
};

const styles = StyleSheet.create({
  list: { maxHeight: 410, paddingHorizontal: appDimension.Spacing.Large },
  rows: { paddingBottom: appDimension.Spacing.Large },
  row: {
    height: 56,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexD4D5D9,
  },
  title: { flex: 1, fontSize: appDimension.Font.Small, color: appColor.Black },
});
