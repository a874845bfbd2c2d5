import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { MegaMenuNode } from "../../../domain/records";
import { NavigationController } from "../../../gateway/NavigationController";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { selectCategoryListing } from "../../../state/category";
import { selectTabBar } from "../../../state/general";
import { CategoryStrip } from "../../components/CategoryStrip";
import { MyFlatList } from "../../components/MyFlatList";
import { appColor } from "../../theme/appColor";
import { CategoryView } from "./CategoryView";
import { openMenuEntry } from "./openMenuEntry";

/** The tab of the departments. Their tree is loaded when the shop starts and kept from the last time. */
export function CatalogScreen() {
  const dispatch = useAppDispatch();
  const departments = useAppSelector(selectCategoryListing).data?.children;

  useEffect(() => GTMGateway.sendScreenViewEvent("CategoryTabScreen"), []);
  useFocusEffect(useCallback(() => void dispatch(selectTabBar(Routes.CatalogStack)), [dispatch]));

  return (
    <View style={styles.screen}>
      <CategoryStrip />
      <MyFlatList
        data={departments}
        keyExtractor={(_department, place) => String(place)}
        renderItem={({ item }) => <CategoryView item={item} onPressCategoryItem={openDepartment} />}
        style={styles.list}
      />
    </View>
  );
}

const openDepartment = (department: MegaMenuNode) =>
  openMenuEntry(department, (subCategory) =>
    NavigationController.navigate(Routes.SubCategory, {
      nameCategory: department.name,
      subCategory,
      headerImage: department.header_image,
    }),
  );

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  list: { flex: 1, marginTop: 82, borderTopWidth: 1, borderTopColor: appColor.Hex.HexD4D5D9 },
});
