import { memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CATEGORY_PILL_HEIGHT, CATEGORY_STRIP_HEIGHT } from "../../../config/homePageSizes";
import { useAppSelector } from "../../../data/store";
import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appEvents } from "../../../platform/appEvents";
import { selectCategory } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { HorizontalScrollView } from "../base/HorizontalScrollView";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { UnderlinedTabs } from "../base/UnderlinedTabs";
import { addParentName, findCategorySiblings } from "./categorySiblings";
import { SubCategoryModalScreen } from "./SubCategoryModalScreen";
import { useMenuTapHandlers } from "./useMenuTapHandlers";

type Props = {
  /** Title of the listing that shows the strip. If missing, the strip shows the main menu. */
  listingTitle?: string;
  category?: CategoryRecord;
};

/**
 * A horizontal list of categories. Without `listingTitle`, the list lies over the top of the screen, so the screen must
 * leave `CATEGORY_STRIP_HEIGHT` free there.
 */
export const CategoryStrip = memo(function CategoryStrip({ listingTitle, category }: Props) {
  if (listingTitle === undefined) return <MenuHeadings />;
  return <SiblingCategories listingTitle={listingTitle} category={category} />;
});

const NO_ENTRIES: readonly MegaMenuNode[] = [];

const useMenuHeadings = () => useAppSelector(selectCategory).data?.children ?? NO_ENTRIES;

function MenuHeadings() {
  const headings = useMenuHeadings();
  const { openEntry } = useMenuTapHandlers();
  const [highlightedName, setHighlightedName] = useState("");
  useEffect(() => appEvents.on("homeTabTap", () => setHighlightedName("")), []);

  const openHeading = (heading: MegaMenuNode) => {
    // "Promo" isn't a category, so the last category stays highlighted.
    if (heading.name !== "Promo") setHighlightedName(heading.name);
    openEntry(heading);
  };
  return (
    <View style={styles.overlay}>
      <HorizontalScrollView contentContainerStyle={styles.pills}>
        {headings.map((heading, index) => (
          <Pill
            key={String(index)}
            name={heading.name}
            isHighlighted={heading.name === highlightedName}
            onPress={() => openHeading(heading)}
          />
        ))}
      </HorizontalScrollView>
    </View>
  );
}

function Pill({ name, isHighlighted, onPress }: { name: string; isHighlighted: boolean; onPress: () => void }) {
  return (
    <Touchable
      accessibilityState={{ selected: isHighlighted }}
      aria-current={isHighlighted}
      style={[styles.pill, isHighlighted && styles.highlighted]}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
    >
      <TextPrimary
        fontSize={appDimension.Font.SmallX}
        fontWeight="500"
        textTransform="capitalize"
        color={isHighlighted ? appColor.White : appColor.Black}
      >
        {name}
      </TextPrimary>
    </Touchable>
  );
}

function SiblingCategories({ listingTitle, category }: Props & { listingTitle: string }) {
  const { openEntry, reportToggledEntry } = useMenuTapHandlers();
  const [isOpen, setOpen] = useState(false);
  const { parentName, categories } = findCategorySiblings(useMenuHeadings(), category);
  const active = findListedCategory(categories, listingTitle);
  const subcategories = active?.children ?? NO_ENTRIES;

  const toggleSubcategories = (entry: MegaMenuNode) => {
    setOpen(!isOpen);
    reportToggledEntry(entry);
  };
  const tabs = categories.map((entry) => {
    const label = addParentName(entry.name, parentName);
    if (entry !== active || subcategories.length === 0) {
      return { label, isActive: entry === active, onPress: () => openEntry(entry) };
    }
    // The products of the active category are already visible, so a tap shows or hides its subcategories.
    return { label, isActive: true, isExpanded: isOpen, onPress: () => toggleSubcategories(entry) };
  });
  return (
    <>
      <UnderlinedTabs tabs={tabs} />
      {/* Despite its name, `onDismiss` opens a subcategory. */}
      {isOpen && (
        <SubCategoryModalScreen itemSub={subcategories} onDismiss={openEntry} onSelectCategory={reportToggledEntry} />
      )}
    </>
  );
}

function findListedCategory(categories: readonly MegaMenuNode[], listingTitle: string) {
  // The listing "Semua Wanita" ("all women") belongs to the entry "Wanita".
  const nameWithoutAll = listingTitle.replace(getString("allOf", { name: "" }), "");
  return categories.find(({ name }) => name === listingTitle || name === nameWithoutAll);
}

const styles = StyleSheet.create({
  overlay: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: CATEGORY_STRIP_HEIGHT,
    paddingTop: DeviceHelper.hasDynamicIsland() ? 12 : 6,
    backgroundColor: appColor.White,
  },
  pills: { alignItems: "center", gap: appDimension.Spacing.Small, paddingHorizontal: appDimension.Spacing.Large },
  pill: {
    height: CATEGORY_PILL_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: appDimension.Spacing.Large,
    borderWidth: 1,
    borderRadius: CATEGORY_PILL_HEIGHT / 2,
    borderColor: appColor.Hex.Hex333333,
    backgroundColor: appColor.White,
  },
  highlighted: { borderColor: appColor.Black, backgroundColor: appColor.Black },
});
