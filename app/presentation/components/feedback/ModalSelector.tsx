/*
 * Lets the shopper choose one option in a sheet at the bottom of the window. The parent owns the
 * options, the selection, the pending choice and the error; the sheet itself only remembers the
 * search text. Without options it shows either a spinner or, if `onRetry` is set, an error with a
 * retry button. A tap goes to `onSelect` and doesn't close the sheet, so the parent can keep it
 * open while a response is pending and then hide it or pass an `error`.
 */
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { MyFlatList } from "../base/MyFlatList";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { useAndroidKeyboardHeight } from "../base/useAndroidKeyboardHeight";
import { BaseTextInput } from "../form/BaseTextInput";
import { FieldError } from "../form/FieldError";
import { ErrorView } from "./ErrorView";
import { ModalLayer } from "./ModalLayer";
import { OutsideTapArea } from "./OutsideTapArea";

/**
 * Keys must be unique even as text: the list turns them into strings, so 1 and "1" would collide
 * there, although the selection treats them as different.
 */
export type Option = { key: string | number; label: string };

/**
 * `Choice` lets the parent use options with more fields, and `onSelect` returns the same object
 * with all of them.
 */
type Props<Choice extends Option> = {
  isVisible: boolean;
  title: string;
  /** `undefined` until the options are loaded. */
  options?: readonly Choice[];
  /** Only set if the options couldn't be loaded. */
  onRetry?: () => void;
  /**
   * Compared with `===`, so it needs the same type as the keys of the options: "3" doesn't select
   * the option with key 3.
   */
  selectedKey?: Choice["key"];
  /** The tapped option, while the response of the back end is pending. */
  pendingKey?: Choice["key"];
  /**
   * Shown between the header and the list, which stays usable, so the shopper can choose again.
   */
  error?: string;
  onSelect: (option: Choice) => void;
  onDismiss: () => void;
};

/**
 * The search field appears from 13 options on.
 */
const MAX_OPTIONS_WITHOUT_SEARCH = 12;
/**
 * Up to 4 options, the sheet is lower. An empty list counts as short too, but options that are
 * still loading don't.
 */
const MAX_SHORT_LIST_LENGTH = 4;

/**
 * `isVisible` stays here and the other props go on to `OptionSheet`. The search text must not move
 * up into this component, because on iOS a controlled text input has to live inside the layer
 * together with its state.
 */
export function ModalSelector<Choice extends Option>({ isVisible, ...props }: Props<Choice>) {
  return (
    <ModalLayer name={props.title} isOpen={isVisible} onClose={props.onDismiss}>
      <OptionSheet {...props} />
    </ModalLayer>
  );
}

/** A separate component, so that the search text is cleared when the sheet closes. */
function OptionSheet<Choice extends Option>(props: Omit<Props<Choice>, "isVisible">) {
  const { title, options, onRetry, selectedKey, pendingKey, error, onSelect, onDismiss } = props;
  const [keyword, setKeyword] = useState("");
  // "sel jak" becomes ["sel", "jak"] and finds "Jakarta Selatan", because the order of the words
  // doesn't matter. An empty keyword becomes [""], and each label contains the empty string, so
  // the whole list is shown. The same holds for the empty word that a space at the end leaves
  // behind.
  const words = keyword.toLowerCase().split(/\s+/);
  const containsAllWords = ({ label }: Choice) => words.every((word) => label.toLowerCase().includes(word));
  // Counts all options and not the filtered ones, so the height of the sheet and the search field
  // don't change while the shopper types.
  const isShortList = options !== undefined && options.length <= MAX_SHORT_LIST_LENGTH;
  const hasSearch = options !== undefined && options.length > MAX_OPTIONS_WITHOUT_SEARCH;
  const { bottom } = useSafeAreaInsets();
  // Becomes the bottom margin of the sheet and lifts it above the keyboard. `flexShrink` then lets
  // the sheet become lower if the rest of the window is too small for it.
  const keyboardHeight = useAndroidKeyboardHeight();
  return (
    <View style={styles.backdrop}>
      <OutsideTapArea onPress={onDismiss} />
      <View
        style={[styles.sheet, { paddingBottom: bottom, marginBottom: keyboardHeight }, isShortList && styles.short]}
      >
        <View style={styles.header}>
          <TextPrimary fontSize={appDimension.Font.Large} fontWeight="600">
            {title}
          </TextPrimary>
          <Touchable accessibilityLabel={getString("tutup")} hitSlop={12} onPress={onDismiss}>
            <appImage.Icons.CartNavigationIconSVG />
          </Touchable>
        </View>
        {error !== undefined && (
          <View style={styles.error}>
            <FieldError text={error} />
          </View>
        )}
        {hasSearch && (
          <View style={styles.searchField}>
            <appImage.Icons.SearchSVG />
            <BaseTextInput
              accessibilityLabel={getString("search")}
              placeholder={getString("search")}
              value={keyword}
              onChangeText={setKeyword}
              style={styles.searchInput}
            />
          </View>
        )}
        {!options && (onRetry ? <ErrorView onRetry={onRetry} /> : <ActivityIndicator style={styles.spinner} />)}
        <MyFlatList
          data={options?.filter(containsAllWords)}
          keyExtractor={({ key }) => String(key)}
          initNumRender={15}
          ListEmptyComponent={
            keyword ? (
              <TextPrimary accessibilityLiveRegion="polite" style={styles.noResults}>
                {getString("tidakPencarian")}
              </TextPrimary>
            ) : undefined
          }
          renderItem={({ item }) => (
            <OptionRow
              label={item.label}
              isSelected={item.key === selectedKey}
              isPending={item.key === pendingKey}
              onPress={() => onSelect(item)}
            />
          )}
        />
      </View>
    </View>
  );
}

type OptionRowProps = { label: string; isSelected: boolean; isPending: boolean; onPress: () => void };

/**
 * The spinner takes the place of the check mark if the selected option is also the pending one.
 * The label fills the row, which keeps both icons at the right edge.
 */
const OptionRow = ({ label, isSelected, isPending, onPress }: OptionRowProps) => (
  <Touchable
    accessibilityState={{ selected: isSelected }}
    aria-current={isSelected}
    aria-busy={isPending}
    style={styles.option}
    onPress={onPress}
  >
    <TextPrimary fontSize={appDimension.Font.Medium} fontWeight={isSelected ? "600" : "400"} style={styles.label}>
      {label}
    </TextPrimary>
    {isPending && <ActivityIndicator aria-hidden size="small" color={appColor.Black} />}
    {isSelected && !isPending && <appImage.Icons.CheckSVG />}
  </Touchable>
);

/**
 * `short` must come after `sheet` in the style array, because its height replaces the 70%.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: appColor.Backdrop },
  sheet: {
    flexShrink: 1,
    height: "70%",
    backgroundColor: appColor.White,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  short: { height: "35%", minHeight: 270 },
  error: { paddingHorizontal: appDimension.Spacing.Large },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: appDimension.Spacing.Large,
  },
  searchField: {
    flexDirection: "row",
    alignItems: "center",
    height: 40,
    marginHorizontal: appDimension.Spacing.Large,
    marginBottom: appDimension.Spacing.Small,
    paddingHorizontal: appDimension.Spacing.Medium,
    borderRadius: 20,
    backgroundColor: appColor.Hex.HexF3F3F3,
  },
  spinner: { flex: 1 },
  searchInput: { flex: 1, height: 40, marginLeft: appDimension.Spacing.Small, fontSize: appDimension.Font.Medium },
  option: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 48,
    paddingHorizontal: appDimension.Spacing.Large,
  },
  label: { flex: 1 },
  noResults: { padding: appDimension.Spacing.Large, textAlign: "center" },
});
