import { memo, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { CategoryRecord, MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appEvents } from "../../../platform/appEvents";
import { selectCategory } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { UnderlinedTabs } from "../base/UnderlinedTabs";
import { findCategorySiblings, getSiblingLabel } from "./categorySiblings";
import { SubCategoryModalScreen } from "./SubCategoryModalScreen";
import { useMenuNavigation } from "./useMenuNavigation";

type Props = {
  /** Title of the listing that shows the strip. If missing, the strip shows the main menu. */
  activeName?: string;
  /** The category of the listing. The strip offers its siblings. */
  category?: CategoryRecord;
};

/**
 * A horizontal list of categories. Without `activeName`, the strip lies over the top of its screen, which leaves
 * `CATEGORY_STRIP_HEIGHT` free.
 */
export const CategoryStrip = memo(function CategoryStrip({ activeName, category }: Props) {
  return activeName === undefined ? (
    <MenuHeadings />
  ) : (
    <SiblingCategories activeName={activeName} category={category} />
  );
});

export const CATEGORY_STRIP_HEIGHT = 78;

const NO_ENTRIES: readonly MegaMenuNode[] = [];

const useMenuHeadings = () => useAppSelector(selectCategory).data?.children ?? NO_ENTRIES;

function MenuHeadings() {
  const headings = useMenuHeadings();
  const { openEntry } = useMenuNavigation();
  const [chosenName, setChosenName] = useState("");
  useEffect(() => appEvents.on("toggleMenuFocus", () => setChosenName("")), []);

  const press = (heading: MegaMenuNode) => {
    if (heading.name !== "Promo") setChosenName(heading.name);
    openEntry(heading);
  };
  return (
    <View style={styles.overlay}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
        {headings.map((heading, place) => (
          <Pill
            key={String(place)}
            name={heading.name}
            isChosen={heading.name === chosenName}
            onPress={() => press(heading)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

function Pill({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Touchable
      accessibilityState={{ selected: isChosen }}
      aria-current={isChosen}
      style={[styles.pill, isChosen && styles.chosen]}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
    >
      <TextPrimary
        fontSize={appDimension.Font.SmallX}
        fontWeight="500"
        textTransform="capitalize"
        color={isChosen ? appColor.White : appColor.Black}
      >
        {name}
      </TextPrimary>
    </Touchable>
  );
}

function SiblingCategories({ activeName, category }: Props & { activeName: string }) {
  const { openEntry, reportEntry } = useMenuNavigation();
  const [isOpen, setOpen] = useState(false);
  const { parentName, categories } = findCategorySiblings(useMenuHeadings(), category);
  // A listing with the title "Semua Wanita" belongs to the entry "Wanita".
  const activeNames = [activeName, activeName.replace(getString("allOf", { name: "" }), "")];
  const active = categories.find(({ name }) => activeNames.includes(name));

  const press = (entry: MegaMenuNode) => {
    // The products of this category are already visible, so the tap expands its subcategories.
    if (entry === active && entry.children?.length) {
      setOpen(!isOpen);
      reportEntry(entry);
    } else openEntry(entry);
  };
  return (
    <>
      <UnderlinedTabs
        tabs={categories.map((entry) => ({
          label: getSiblingLabel(entry.name, parentName),
          isActive: entry === active,
          isExpanded: entry === active && entry.children?.length ? isOpen : undefined,
          onPress: () => press(entry),
        }))}
      />
      {isOpen && active?.children && (
        <SubCategoryModalScreen itemSub={active.children} onDismiss={openEntry} onSelectCategory={reportEntry} />
      )}
    </>
  );
}

const PILL_HEIGHT = 40;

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
    height: PILL_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: appDimension.Spacing.Large,
    borderWidth: 1,
    borderRadius: PILL_HEIGHT / 2,
    borderColor: appColor.Hex.Hex333333,
    backgroundColor: appColor.White,
  },
  chosen: { borderColor: appColor.Black, backgroundColor: appColor.Black },
});
