/*
 * Draws one row of a filter list: a mark with the title, which toggles the option, and an optional
 * arrow, which opens its subcategories. The row holds no state, so the list above it decides what
 * is chosen and passes that in again after each tap.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { FilterOption } from "../../../domain/catalog/filterChoices";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { Touchable } from "../../components/base/Touchable";

type Props = {
  option: FilterOption;
  isChosen: boolean;
  isSingleChoice: boolean;
  /** The titles of the chosen subcategories. */
  summary: string;
  onToggle: (option: FilterOption) => void;
  /**
   * Without this callback the row has no arrow. The arrow is a touch target of its own, so opening
   * the subcategories does not toggle the option.
   */
  onOpenSubcategories?: (option: FilterOption) => void;
};

/**
 * The brand list calculates its scroll positions from this number: without headings, the row at
 * index 3 starts at 3 × 48 = 144. Rows use it as a minimum height, so one with a long summary can
 * grow beyond it.
 */
export const FILTER_ROW_HEIGHT = 48;

const { RadioCheck, RadioEmpty, filterBlackCheck, filterEmptyCheck, CaretRight } = appImage.Icons;

/**
 * `memo` skips rows whose props are unchanged, which works only while the callers keep `option`
 * and the callbacks identical between renders.
 */
export const FilterCategories = memo(function FilterCategories(props: Props) {
  const { option, isChosen, isSingleChoice, summary, onToggle, onOpenSubcategories } = props;
  const [ChosenMark, EmptyMark] = isSingleChoice ? [RadioCheck, RadioEmpty] : [filterBlackCheck, filterEmptyCheck];
  const Mark = isChosen ? ChosenMark : EmptyMark;
  // Both sizes fit the 24 wide mark column, which centers them, so titles line up in either kind
  // of list.
  const markSize = isSingleChoice ? 24 : 18;
  // A count of 12 turns "Shoes" into "Shoes(12)". A missing count or 0 leaves the title as it is.
  const title = option.count ? `${option.title}(${option.count})` : option.title;
  const summaryText = `(${summary})`;
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole={isSingleChoice ? "radio" : "checkbox"}
        aria-checked={isChosen}
        style={styles.value}
        onPress={() => onToggle(option)}
      >
        <View style={styles.mark}>
          <Mark width={markSize} height={markSize} />
        </View>
        <View style={styles.texts}>
          <BaseText numberOfLines={1} style={styles.title}>
            {title}
          </BaseText>
          {summary !== "" && (
            <BaseText numberOfLines={2} style={styles.summary}>
              {summaryText}
            </BaseText>
          )}
        </View>
      </Touchable>
      {onOpenSubcategories && (
        <Touchable
          accessibilityLabel={getString("optionsIn", { name: option.title })}
          style={styles.arrow}
          onPress={() => onOpenSubcategories(option)}
        >
          <CaretRight width={16} height={16} />
        </Touchable>
      )}
    </View>
  );
});

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  row: { flexDirection: "row", minHeight: FILTER_ROW_HEIGHT, paddingLeft: Spacing.Large },
  value: { flex: 1, flexDirection: "row", alignItems: "center", gap: Spacing.Medium },
  mark: { width: 24, alignItems: "center" },
  texts: { flex: 1, paddingVertical: Spacing.Small, paddingRight: Spacing.Large },
  title: { fontSize: Font.Medium, color: appColor.Black },
  summary: { fontSize: Font.Small, color: appColor.Hex.Hex717272 },
  arrow: { width: 56, alignItems: "center", justifyContent: "center" },
});
