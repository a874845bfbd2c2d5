import { useDeferredValue, useMemo, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { type FilterChoice, type FilterOption, findSelectedOptions } from "../../../domain/catalog/filterChoices";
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
  /** What the shopper can search for, such as "brand". Without this label, there is no search field. */
  searchLabel?: string;
  isSingleChoice?: boolean;
  /** Shows the chosen brands first, under a heading. */
  isBrandList?: boolean;
  hasSeparators?: boolean;
  onToggle: (option: FilterOption) => void;
  onOpenSubcategories?: (option: FilterOption) => void;
};

const MAX_OPTIONS_WITHOUT_SEARCH = 10;
const DIVIDER_HEIGHT = 8;

type Row = FilterOption | "chosenHeading" | "divider";

/** `normalize("NFD")` separates the accents from their letters. There are several kinds of apostrophes. */
const ACCENTS_AND_APOSTROPHES = /[\u0300-\u036f'`´ʹʻʼ‘’‛′]/g;

/** Removes what shoppers often leave out or type differently, so that "levis" and "loreal" find "Levi's" and "L'Oréal". */
const normalizeSearchText = (text: string) => text.normalize("NFD").replace(ACCENTS_AND_APOSTROPHES, "").toLowerCase();

/** The options of one filter, for example all categories or all brands. */
export function ListCategoryFilter(props: Props) {
  const {
    options,
    chosen,
    searchLabel,
    isSingleChoice = false,
    isBrandList = false,
    onToggle,
    onOpenSubcategories,
  } = props;
  const [text, setText] = useState("");
  // Filtering thousands of values would block typing, so the list may update later than the search field.
  const deferredText = useDeferredValue(text);
  const titles = useMemo(() => options.map(({ title }) => normalizeSearchText(title)), [options]);
  const chosenValues = useMemo(() => new Set(chosen.map(({ value }) => value)), [chosen]);
  const rows = useMemo((): readonly Row[] => {
    const searchText = normalizeSearchText(deferredText.trim());
    const found = searchText ? options.filter((_option, index) => titles[index]?.includes(searchText)) : options;
    if (!isBrandList || chosenValues.size === 0) return found;
    const chosenOptions = found.filter(({ value }) => chosenValues.has(value));
    const otherOptions = found.filter(({ value }) => !chosenValues.has(value));
    if (searchText) return [...chosenOptions, ...otherOptions];
    return ["chosenHeading", ...chosenOptions, "divider", ...otherOptions];
  }, [options, titles, deferredText, chosenValues, isBrandList]);

  const renderRow = ({ item: row }: { item: Row }) => {
    if (row === "chosenHeading") return <BaseText style={styles.heading}>{getString("selectedBrands")}</BaseText>;
    if (row === "divider") return <View style={styles.divider} />;
    const chosenOptions = findSelectedOptions(row, chosenValues);
    const hasSubcategories = row.children.length > 0;
    return (
      <FilterCategories
        option={row}
        isChosen={chosenOptions.length > 0}
        isSingleChoice={isSingleChoice}
        summary={hasSubcategories ? chosenOptions.map(({ title }) => title).join(", ") : ""}
        onToggle={onToggle}
        onOpenSubcategories={hasSubcategories ? onOpenSubcategories : undefined}
      />
    );
  };

  const dividerIndex = rows.indexOf("divider");

  return (
    <>
      {searchLabel && options.length > MAX_OPTIONS_WITHOUT_SEARCH && (
        <FilterSearch label={searchLabel} text={text} onChange={setText} />
      )}
      <FlatList
        data={rows}
        keyExtractor={(row) => (typeof row === "string" ? row : row.value)}
        renderItem={renderRow}
        ItemSeparatorComponent={props.hasSeparators ? Separator : undefined}
        extraData={chosenValues}
        // Fixed row heights make the long list of brands scroll well. Other lists are short, and can have higher rows.
        getItemLayout={isBrandList ? (_rows, index) => getRowLayout(index, dividerIndex) : undefined}
        initialNumToRender={16}
        maxToRenderPerBatch={8}
        windowSize={3}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<BaseText style={styles.noResults}>{getString("tidakPencarian")}</BaseText>}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

function getRowLayout(index: number, dividerIndex: number) {
  const length = index === dividerIndex ? DIVIDER_HEIGHT : FILTER_ROW_HEIGHT;
  const isBelowDivider = dividerIndex >= 0 && index > dividerIndex;
  const offset = isBelowDivider ? (index - 1) * FILTER_ROW_HEIGHT + DIVIDER_HEIGHT : index * FILTER_ROW_HEIGHT;
  return { length, offset, index };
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
  divider: { height: DIVIDER_HEIGHT, backgroundColor: appColor.Hex.HEXF7F7F7 },
  separator: { height: 1, marginHorizontal: Spacing.Large, backgroundColor: appColor.Hex.HexD4D5D9 },
  noResults: { margin: 48, textAlign: "center", fontSize: Font.Medium, color: appColor.Black },
});
