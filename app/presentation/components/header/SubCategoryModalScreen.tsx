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
  onDismiss: (entry: MegaMenuNode) => void;
  /** Called when an entry is expanded or collapsed. */
  onSelectCategory?: (entry: MegaMenuNode) => void;
};

/** The entries below a heading of the menu. Only one entry is expanded at a time. */
export function SubCategoryModalScreen({ itemSub, onDismiss, onSelectCategory }: Props) {
  const [openName, setOpenName] = useState("");
  const toggle = (entry: MegaMenuNode) => {
    setOpenName(entry.name === openName ? "" : entry.name);
    onSelectCategory?.(entry);
  };
  return (
    <View>
      {itemSub.map((entry) => (
        <SubCategoryItem
          key={entry.name}
          itemSub={entry}
          isOpen={entry.name === openName}
          onPress={() => toggle(entry)}
          onDismiss={onDismiss}
        />
      ))}
    </View>
  );
}

const BRANDS = "Brands";

function getSubmenuEntries(entry: MegaMenuNode): readonly MegaMenuNode[] {
  const { name, children = [] } = entry;
  if (children.length === 0 || name === BRANDS) return children;
  return [{ ...entry, name: getString("allOf", { name }) }, ...children];
}

type ItemProps = {
  itemSub: MegaMenuNode;
  isOpen: boolean;
  onPress: () => void;
  onDismiss: (entry: MegaMenuNode) => void;
};

function SubCategoryItem({ itemSub, isOpen, onPress, onDismiss }: ItemProps) {
  const entries = getSubmenuEntries(itemSub);
  const isLeaf = entries.length === 0;
  const Icon = isOpen ? appImage.Icons.DrawerMinus : appImage.Icons.DrawerPlus;
  return (
    <View style={styles.block}>
      <Touchable
        aria-expanded={isLeaf ? undefined : isOpen}
        pressedOpacity={0.75}
        style={styles.row}
        onPress={isLeaf ? () => onDismiss(itemSub) : onPress}
      >
        <BaseText style={styles.heading}>{itemSub.name}</BaseText>
        {!isLeaf && <Icon width={20} height={20} />}
      </Touchable>
      {isOpen &&
        entries.map((entry) => (
          <Touchable
            key={`${entry.name}_${entry.id}`}
            pressedOpacity={0.75}
            style={[styles.row, styles.below]}
            onPress={() => onDismiss(entry)}
          >
            <BaseText style={styles.name}>{entry.name}</BaseText>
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
