/*
 * Shows the filters of a listing with the number of choices in each, and collects changes in a
 * draft until the shopper applies them. A row opens the second level, whose result comes back
 * through `choose` into the draft. `choices` holds the values by field and drives the rows, while
 * `selection` is what gets reported and handed to the listing. The screen closes only if the
 * listing accepts the selection.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { GAScreenNameScreenView } from "../../../config/analyticsConstants";
import { countTopLevelChoices, NO_CHOICES } from "../../../domain/catalog/filterChoices";
import type { FilterItemModel } from "../../../domain/catalog/Listing";
import { Utilities } from "../../../gateway/Utilities";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { Touchable } from "../../components/base/Touchable";
import { Loading } from "../../components/feedback/Loading";
import { useDelayedTrue } from "../../components/listing/useDelayedTrue";
import { getSortOrderName, reportFiltersAndSortOrder } from "../../components/product/reportFiltersAndSortOrder";
import { APPLY_PANEL_HEIGHT, FilterFrame } from "./FilterFrame";
import { goBackOnce } from "./goBackOnce";
import { useFilterDraft } from "./useFilterDraft";

type Props = ScreenProps<"FilterGroup">;

/** The list of filters. The listing changes only after a tap on the apply button of this screen. */
export function FilterProductScreen({ navigation, route: { params } }: Props) {
  const { groups, choices, selection, isLoading, choose, clear } = useFilterDraft(params);
  // The empty dependency list reports the view once when the screen mounts, not after each change
  // of the draft.
  useEffect(() => GTMGateway.sendScreenViewEvent(GAScreenNameScreenView.FilterScreen), []);

  // Stays true after a successful apply, so the loading state does not end before the screen
  // closes.
  const [isApplying, setApplying] = useState(false);
  // Reports first and then asks the listing, so a selection is also reported when the listing
  // answers `false`.
  const apply = async () => {
    const sortOrderName = getSortOrderName(params.selectedFilter);
    reportFiltersAndSortOrder({ label: "Filter Selected", selection, groups, sortOrderName });
    setApplying(true);
    // On `false` the screen stays open with the draft intact, and the shopper can change it or try
    // again.
    if (await params.filterProduct(selection)) goBackOnce(navigation);
    else setApplying(false);
  };
  // A field without choices may have no entry yet, so the second level gets `NO_CHOICES` instead
  // of undefined.
  const openGroup = (group: FilterItemModel) =>
    NavigationController.navigate(Routes.FilterLevelTwoScreen, {
      group,
      chosen: choices[group.field] ?? NO_CHOICES,
      // Runs on the apply button of the second level, not on each tap there. It passes the
      // complete list for this field, so leaving that screen by its back button changes nothing
      // here.
      onApply: (chosen) => choose(group.field, chosen),
    });

  // A field can be present with an empty list, so this checks the lengths. Counting the keys would
  // offer to clear when nothing is chosen.
  const hasChoices = Object.values(choices).some((chosen) => chosen.length > 0);
  return (
    <FilterFrame
      title={getString("filterTitle")}
      closeButton={
        <Touchable accessibilityLabel={getString("tutup")} hitSlop={12} onPress={() => goBackOnce(navigation)}>
          <appImage.Icons.X width={24} height={24} />
        </Touchable>
      }
      onClear={hasChoices ? clear : undefined}
      onApply={apply}
    >
      <ScrollView contentContainerStyle={styles.list}>
        {groups.map((group) => (
          <GroupRow
            key={group.field}
            title={Utilities.convertHtmlToString(group.title)}
            count={countTopLevelChoices(choices[group.field])}
            onPress={() => openGroup(group)}
          />
        ))}
      </ScrollView>
      <Loading notFull loading={useDelayedTrue(isLoading || isApplying)} />
    </FilterFrame>
  );
}

/**
 * One filter in the list. The badge appears from a count of 1 on, so a filter without choices
 * shows just its title and arrow.
 */
function GroupRow({ title, count, onPress }: { title: string; count: number; onPress: () => void }) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <BaseText style={styles.title}>{title}</BaseText>
      {count > 0 && (
        <View style={styles.badge}>
          <BaseText style={styles.count}>{count}</BaseText>
        </View>
      )}
      <appImage.Icons.CaretRight width={16} height={16} />
    </Touchable>
  );
}

const { Spacing, Font } = appDimension;

/**
 * The padding of `list` lets the last row scroll clear of the apply panel. The badge is a circle
 * at its minimum width, 22 by 22 with a radius of 11, and widens for longer numbers.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: APPLY_PANEL_HEIGHT + Spacing.Large },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Small,
    minHeight: 56,
    marginHorizontal: Spacing.Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexD4D5D9,
  },
  title: { flex: 1, fontSize: Font.Medium, fontWeight: "600", color: appColor.Black },
  badge: {
    minWidth: 22,
    height: 22,
    borderRadius: 11,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexD4D5D9,
  },
  count: { fontSize: Font.TinyX, fontWeight: "700", color: appColor.Black },
});
