import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { CATEGORY_STRIP_HEIGHT } from "../../../config/homePageSizes";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCategoryListing, selectCategoryListing } from "../../../state/category";
import { appColor } from "../../../theme/appColor";
import { MyFlatList } from "../../components/base/MyFlatList";
import { ErrorView } from "../../components/feedback/ErrorView";
import { CategoryStrip } from "../../components/header/CategoryStrip";
import { CategoryView, CategoryViewPlaceholder } from "./CategoryView";
import { openMenuEntry } from "./openMenuEntry";

export function CatalogScreen() {
  const dispatch = useAppDispatch();
  const { data, error } = useAppSelector(selectCategoryListing);

  useEffect(() => GTMGateway.sendScreenViewEvent("CategoryTabScreen"), []);

  return (
    <View style={styles.screen}>
      <CategoryStrip />
      <View style={styles.departments}>
        {data && (
          <MyFlatList
            data={data.children}
            keyExtractor={(_department, index) => String(index)}
            renderItem={({ item }) => <CategoryView item={item} onPressCategoryItem={openDepartment} />}
          />
        )}
        {!data && error && <ErrorView onRetry={() => dispatch(getCategoryListing())} />}
        {!data && !error && [1, 2, 3, 4, 5].map((index) => <CategoryViewPlaceholder key={index} />)}
      </View>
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
  departments: {
    flex: 1,
    marginTop: CATEGORY_STRIP_HEIGHT + 4,
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexD4D5D9,
  },
});
