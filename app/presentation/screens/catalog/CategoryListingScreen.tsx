import { useEffect, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { MegaMenuNode } from "../../../domain/catalog/catalogRecords";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { MyFlatList } from "../../components/base/MyFlatList";
import { CategoryRow } from "./CategoryRow";
import { openMenuEntry } from "./openMenuEntry";

export function CategoryListingScreen({ navigation, route }: ScreenProps<"SubCategory">) {
  const { nameCategory, subCategory, headerImage } = route.params;
  useLayoutEffect(() => navigation.setOptions({ title: nameCategory }), [navigation, nameCategory]);
  useEffect(() => GTMGateway.sendScreenViewEvent("CategoryListingScreen"), []);

  return (
    <MyFlatList
      data={subCategory}
      keyExtractor={(_group, index) => String(index)}
      renderItem={({ item, index }) => <CategoryGroup group={item} isFirst={index === 0} />}
      ListHeaderComponent={
        headerImage ? (
          <ImageRenderer source={headerImage} resizeMode="contain" priority="high" style={styles.banner} />
        ) : undefined
      }
      style={styles.screen}
    />
  );
}

function CategoryGroup({ group: { name, children = [] }, isFirst }: { group: MegaMenuNode; isFirst: boolean }) {
  return (
    <View>
      <Heading
        fontSize={appDimension.Font.LargeX}
        fontWeight="700"
        style={[styles.heading, isFirst && styles.firstHeading]}
      >
        {name}
      </Heading>
      {children.map((category, index) => (
        <CategoryRow
          key={String(index)}
          name={category.name}
          picture={category.thumbnail}
          onPress={() => openCategory(category)}
        />
      ))}
    </View>
  );
}

const openCategory = (category: MegaMenuNode) =>
  openMenuEntry(category, (childCategory) =>
    NavigationController.navigate(Routes.SubCategoryL4, { childCategory, nameCategory: category.name }),
  );

const { Large, LargeX, HugeX } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, marginBottom: DeviceHelper.bottomSpace(), backgroundColor: appColor.White },
  banner: { height: 101, marginTop: LargeX, marginHorizontal: Large },
  heading: { marginTop: HugeX, marginBottom: Large, marginHorizontal: Large },
  firstHeading: { marginTop: Large },
});
