import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { DEFAULT_CATEGORY_ROOT } from "../../../config/catalogConstants";
import type { OptionLabel } from "../../../domain/catalog/catalogRecords";
import { openListing } from "../../../routing/openListing";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import type { IndexRow } from "./brandIndex";

type Props = { row: IndexRow; onToggle: (letter: string) => void };

/** All rows have the same height, so that the list can estimate the height of the rows that aren't rendered yet. */
const ROW_HEIGHT = 50;

export const BrandIndexRow = memo(function BrandIndexRow({ row, onToggle }: Props) {
  const style = [styles.row, row.hasDivider && styles.divider];
  const toggle = () => onToggle(row.letter);
  switch (row.kind) {
    case "letter":
      return (
        <Touchable
          accessibilityRole={row.canExpand ? "button" : "header"}
          aria-expanded={row.canExpand ? row.isExpanded : undefined}
          disabled={!row.canExpand}
          pressedOpacity={0.75}
          style={[style, styles.wide, styles.letter]}
          onPress={toggle}
        >
          <TextPrimary fontWeight="600">{row.letter}</TextPrimary>
          {row.canExpand && row.isExpanded && <appImage.Icons.ChevronUpSVG width={16} height={16} />}
        </Touchable>
      );
    case "brands":
      return (
        <View style={style}>
          {row.brands.map((brand) => (
            <Touchable key={brand.value} style={styles.brand} onPress={() => openBrand(brand)}>
              <TextPrimary numberOfLines={1}>{brand.label}</TextPrimary>
            </Touchable>
          ))}
        </View>
      );
    case "seeAll":
      return (
        <Touchable
          accessibilityLabel={`${getString("seeAll")} ${row.letter}`}
          pressedOpacity={0.75}
          style={[style, styles.wide]}
          onPress={toggle}
        >
          <TextPrimary fontWeight="600" textDecorationLine="underline">
            {getString("seeAll")}
          </TextPrimary>
        </Touchable>
      );
  }
});

const openBrand = (brandValue: OptionLabel) =>
  openListing({ nameCategory: brandValue.label, catId: DEFAULT_CATEGORY_ROOT, brandPage: true, brandValue });

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: "row", alignItems: "center" },
  divider: { borderBottomWidth: 1, borderBottomColor: appColor.Hex.HexD4D5D9 },
  wide: { justifyContent: "space-between", paddingHorizontal: appDimension.Spacing.Large },
  letter: { backgroundColor: appColor.Hex.HexF7F7F7 },
  brand: { width: "50%", height: "100%", justifyContent: "center", paddingHorizontal: appDimension.Spacing.Large },
});
