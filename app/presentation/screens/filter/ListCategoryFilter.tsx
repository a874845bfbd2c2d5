import { useDeferredValue, useMemo, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { type FilterChoice, type FilterOption, findTickedOptions } from "../../../domain/catalog/filterChoices";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { FILTER_ROW_HEIGHT, FilterCategories } from "./FilterCategories";
import { APPLY_PANEL_HEIGHT } from "./FilterFrame";
import { FilterSearch } from "./FilterSearch";

type Props = {
  options: readonly FilterOption[];
  chosen: readonly FilterChoice[];
  /** What the search field searches for. Without a label, there is no search field. */
  searchLabel?: string;
  isSingle?: boolean;
  /** Moves ticked values to the top of the list. */
  showsChosenFirst?: boolean;
  hasSeparators?: boolean;
  onToggle: (option: FilterOption) => void;
  onOpen?: (option: FilterOption) => void;
};

const MAX_OPTIONS_WITHOUT_SEARCH = 10;
/** The height of the line between ticked values and all others. */
const DIVIDER_HEIGHT = 8;

type Row = FilterOption | "chosen" | "others";

export function ListCategoryFilter(props: Props) {
  const { options, chosen, searchLabel, isSingle = false, showsChosenFirst = false, onToggle, onOpen } = props;
  const [text, setText] = useState("");
  // Filtering thousands of values would block typing, so the list may update later than the search field.
  const deferredText = useDeferredValue(text);
  const titles = useMemo(() => options.map(({ title }) => title.toLowerCase()), [options]);
  const ticked = useMemo(() => new Set(chosen.map(({ value }) => value)), [chosen]);
  const rows = useMemo((): readonly Row[] => {
    const part = deferredText.trim().toLowerCase();
    const found = part ? options.filter((_option, place) => titles[place]?.includes(part)) : options;
    if (!showsChosenFirst || ticked.size === 0) return found;
    const first = found.filter(({ value }) => ticked.has(value));
    const others = found.filter(({ value }) => !ticked.has(value));
    return part ? [...first, ...others] : ["chosen", ...first, "others", ...others];
  }, [options, titles, deferredText, ticked, showsChosenFirst]);

  const dividerIndex = rows.indexOf("others");

  return (
    <>
      {searchLabel && options.length > MAX_OPTIONS_WITHOUT_SEARCH && (
        <FilterSearch label={searchLabel} text={text} onChange={setText} />
      )}
      <FlatList
        data={rows}
        keyExtractor={(row) => (typeof row === "string" ? row : row.value)}
        renderItem={({ item: row }) => {
          if (row === "chosen") return <BaseText style={styles.heading}>{getString("selectedBrands")}</BaseText>;
          if (row === "others") return <View style={styles.line} />;
          const below = findTickedOptions(row, ticked);
          return (
            <FilterCategories
              option={row}
              isTicked={below.length > 0}
              isSingle={isSingle}
              summary={row.children.length > 0 ? below.map(({ title }) => title).join(", ") : ""}
              onToggle={onToggle}
              onOpen={row.children.length > 0 ? onOpen : undefined}
            />
          );
        }}
        ItemSeparatorComponent={props.hasSeparators ? Separator : undefined}
        extraData={ticked}
        // Known heights make long brand lists scroll smoothly. Other lists are short, and their rows can be higher.
        getItemLayout={
          showsChosenFirst
            ? (_rows, index) => ({
                length: index === dividerIndex ? DIVIDER_HEIGHT : FILTER_ROW_HEIGHT,
                offset:
                  index * FILTER_ROW_HEIGHT -
                  (dividerIndex >= 0 && index > dividerIndex ? FILTER_ROW_HEIGHT - DIVIDER_HEIGHT : 0),
                index,
              })
            : undefined
        }
        initialNumToRender={16}
        maxToRenderPerBatch={8}
        windowSize={3}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<BaseText style={styles.nothing}>{getString("tidakPencarian")}</BaseText>}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

const Separator = () => <View style={styles.separator} />;

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  list: { paddingBottom: APPLY_PANEL_HEIGHT + Spacing.Large },
  heading: {
    height: FILTER_ROW_HEIGHT,
    lineHeight: FILTER_ROW_HEIGHT,
    marginHorizontal: Spacing.Large,
    fontSize: Font.Medium,
    fontWeight: "700",
    color: appColor.Black,
  },
  line: { height: DIVIDER_HEIGHT, backgroundColor: appColor.Hex.HEXF7F7F7 },
  separator: { height: 1, marginHorizontal: Spacing.Large, backgroundColor: appColor.Hex.HexD4D5D9 },
  nothing: { margin: 48, textAlign: "center", fontSize: Font.Medium, color: appColor.Black },
});
