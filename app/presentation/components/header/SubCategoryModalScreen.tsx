import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../base/BaseText";
import { Touchable } from "../base/Touchable";

type Props = {
  itemSub: readonly MegaMenuNode[];
  /** Called when the shopper opens an entry. */
  onDismiss: (entry: MegaMenuNode) => void;
  /** Called when an entry is expanded or collapsed. */
  onSelectCategory?: (entry: MegaMenuNode) => void;
};

/** The entries below a heading of the menu. Only one entry is expanded at a time. */
export function SubCategoryModalScreen(props: Props) {
  const { itemSub: entries, onDismiss: openEntry, onSelectCategory: reportToggledEntry } = props;
  const [expandedName, setExpandedName] = useState("");
  const toggle = (entry: MegaMenuNode) => {
    setExpandedName(entry.name === expandedName ? "" : entry.name);
    reportToggledEntry?.(entry);
  };
  return (
    <View>
      {entries.map((entry) => (
        <SubCategoryItem
          key={entry.name}
          entry={entry}
          isExpanded={entry.name === expandedName}
          onToggle={() => toggle(entry)}
          onOpen={openEntry}
        />
      ))}
    </View>
  );
}

const BRANDS = "Brands";

function getSubmenuEntries(entry: MegaMenuNode): readonly MegaMenuNode[] {
  const { name, children = [] } = entry;
  const hasEntryForAll = children.length > 0 && name !== BRANDS;
  return hasEntryForAll ? [{ ...entry, name: getString("allOf", { name }) }, ...children] : children;
}

type ItemProps = {
  entry: MegaMenuNode;
  isExpanded: boolean;
  onToggle: () => void;
  onOpen: (entry: MegaMenuNode) => void;
};

function SubCategoryItem({ entry, isExpanded, onToggle, onOpen }: ItemProps) {
  const submenu = getSubmenuEntries(entry);
  const isLeaf = submenu.length === 0;
  const Icon = isExpanded ? appImage.Icons.DrawerMinus : appImage.Icons.DrawerPlus;
  return (
    <View style={styles.block}>
      <Touchable
        aria-expanded={isLeaf ? undefined : isExpanded}
        pressedOpacity={0.75}
        style={styles.row}
        onPress={isLeaf ? () => onOpen(entry) : onToggle}
      >
        <BaseText style={styles.heading}>{entry.name}</BaseText>
        {!isLeaf && <Icon width={20} height={20} />}
      </Touchable>
      {isExpanded &&
        submenu.map((child) => (
          <Touchable
            key={`${child.name}_${child.id}`}
            pressedOpacity={0.75}
            style={[styles.row, styles.below]}
            onPress={() => onOpen(child)}
          >
            <BaseText style={styles.name}>{child.name}</BaseText>
          </Touchable>
        ))}
    </View>
  );
}

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  block: { borderBottomWidth: 1, borderBottomColor: appColor.Hex.HEXF7F7F7 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 50, paddingHorizontal: Spacing.LargeXX },
  below: { paddingLeft: Spacing.HugeXX + Spacing.Small, borderTopWidth: 1, borderTopColor: appColor.Hex.HEXF7F7F7 },
  heading: { flex: 1, fontSize: Font.Medium, fontWeight: "600", textTransform: "capitalize", color: appColor.Black },
  name: { flex: 1, fontSize: Font.Small, fontWeight: "600", textTransform: "capitalize", color: appColor.Black },
});
