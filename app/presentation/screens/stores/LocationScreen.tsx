/*
 * Shows stores on a map above a searchable, paged list. Typed text becomes the query after a
 * delay, while the search icon applies it at once. The query and the shopper's position go to
 * `useStores`, which supplies both the list and the stores for the map. A store that a list item
 * passes to `onShowOnMap` becomes the chosen one, and the map centres on it until the query
 * changes.
 */
import { useEffect, useState } from "react";
import { KeyboardAvoidingView, Platform, StyleSheet, View } from "react-native";
import type { Store } from "../../../domain/store/storeRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { PagedList } from "../../components/base/PagedList";
import { useDebouncedCallback } from "../../components/base/useDebouncedCallback";
import { SearchTextInput } from "../../components/form/SearchTextInput";
import { ItemLocation } from "./ItemLocation";
import { StoreMap } from "./StoreMap";
import { useShopperPosition } from "./useShopperPosition";
import { useStores } from "./useStores";

const DEBOUNCE_MS = 500;

export function LocationScreen({ route }: ScreenProps<"Location">) {
  // A route without params counts as `false` here.
  const shopperPosition = useShopperPosition(route.params?.usesCurrentPosition === true);
  const [typedText, setTypedText] = useState("");
  const [searchQuery, setSearchQuery] = useState("");
  const [chosenStore, setChosenStore] = useState<Store>();
  const { list, mapStores } = useStores(searchQuery, shopperPosition);
  const search = (query: string) => {
    // An unchanged query would otherwise still clear the chosen store and so move the map, for
    // example when the shopper presses the search icon twice.
    if (query === searchQuery) return;
    setSearchQuery(query);
    // The chosen store may be missing from the new results.
    setChosenStore(undefined);
  };
  const searchDebounced = useDebouncedCallback(search, DEBOUNCE_MS);
  // The empty dependency list ties the event to mounting, so a search doesn't send it again.
  useEffect(() => GTMGateway.sendScreenViewEvent("StoreLocationScreen"), []);

  // A query takes precedence over the position. With both, the title is "searchResult2". With an
  // empty query it is "nearestStore" if the position is known, and otherwise "allStore".
  const allStoresKey = shopperPosition ? "nearestStore" : "allStore";
  const titleKey = searchQuery ? "searchResult2" : allStoresKey;
  return (
    <KeyboardAvoidingView
      style={styles.screen}
      behavior={Platform.OS === "ios" ? "padding" : undefined}
      keyboardVerticalOffset={100}
    >
      <StoreMap stores={mapStores} shopperPosition={shopperPosition} chosen={chosenStore} height="40%" />
      <View style={styles.search}>
        <SearchTextInput
          placeholder={getString("searchLocationHint")}
          callBackValue={(typed) => {
            // Kept apart from `searchQuery`, which lags behind while the shopper types. The icon
            // needs the latest text.
            setTypedText(typed);
            searchDebounced(typed);
          }}
          pressIconSearch={() => search(typedText)}
        />
      </View>
      <Heading fontSize={appDimension.Font.Medium} fontWeight="700" style={styles.title}>
        {getString(titleKey)}
      </Heading>
      <View style={styles.list}>
        <PagedList
          pages={list}
          keyExtractor={({ source_code }) => source_code}
          renderItem={({ item }) => <ItemLocation store={item} onShowOnMap={setChosenStore} />}
          initialNumToRender={3}
          automaticallyAdjustKeyboardInsets={false}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

/**
 * Must stay above `styles`, which reads both values as soon as the module loads.
 */
const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  search: { paddingTop: Medium, paddingHorizontal: Large },
  title: { paddingHorizontal: Large, paddingVertical: Medium },
  // The minimum height keeps the list visible when the keyboard opens or the phone is turned. The map shrinks instead.
  list: { flex: 1, minHeight: 140, borderTopWidth: 1, borderTopColor: appColor.Hex.HexEEEEEE },
});
