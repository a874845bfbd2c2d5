/*
 * Lists the categories handed over in the route's parameters, one row each, and opens the one that
 * is tapped. Nothing is loaded here: the title and the rows both come from `route.params`. A tap
 * goes through `openCategory`, which answers one link type with an alert and leaves the others to
 * `openMenuEntry`.
 */
import { useLayoutEffect } from "react";
import { StyleSheet } from "react-native";
import { LINK_TYPE_MEGA_MENU } from "../../../config/catalogConstants";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { showSystemAlert } from "../../../platform/showSystemAlert";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { MyFlatList } from "../../components/base/MyFlatList";
import { CategoryRow } from "./CategoryRow";
import { openMenuEntry } from "./openMenuEntry";

export function SubCategoryL4Screen({ navigation, route }: ScreenProps<"SubCategoryL4">) {
  const { nameCategory, childCategory } = route.params;
  // A layout effect sets the title before the screen is painted, so no other title flashes up
  // first.
  useLayoutEffect(() => navigation.setOptions({ title: nameCategory }), [navigation, nameCategory]);

  return (
    <MyFlatList
      data={childCategory}
      keyExtractor={(_category, index) => String(index)}
      renderItem={({ item }) => (
        <CategoryRow
          name={item.name}
          picture={item.thumbnail || appImage.ImageLogo.LogoGrayPng}
          onPress={() => openCategory(item)}
        />
      )}
      initNumRender={12}
      style={styles.screen}
      contentContainerStyle={styles.rows}
    />
  );
}

/**
 * `openMenuEntry` gets no `openSubmenu` here, so an entry that still has children opens its own
 * products or page.
 */
function openCategory(category: MegaMenuNode): void {
  if (category.link_type === LINK_TYPE_MEGA_MENU.CUSTOMER_LINK) showSystemAlert(getString("customerLink"));
  else openMenuEntry(category);
}

const styles = StyleSheet.create({
  screen: { flex: 1, marginBottom: DeviceHelper.bottomSpace(), backgroundColor: appColor.White },
  rows: { paddingTop: appDimension.Spacing.Large },
});
