import { memo, useRef } from "react";
import { type ScrollViewInstance, StyleSheet, View } from "react-native";
import type { FeaturedCategory } from "../../../domain/catalog/catalogRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Chip } from "../../components/base/Chip";
import { HorizontalScrollView } from "../../components/base/HorizontalScrollView";
import { Touchable } from "../../components/base/Touchable";

type Props = {
  featureCategories: readonly FeaturedCategory[];
  featureCategorySelected?: FeaturedCategory;
  onPressFeature: (category: FeaturedCategory) => void;
};

/** Lets the shopper limit the listing to a subcategory. */
export const FeatureCategory = memo(function FeatureCategory(props: Props) {
  const { featureCategories, featureCategorySelected, onPressFeature } = props;
  const scrollView = useRef<ScrollViewInstance>(null);
  if (featureCategories.length === 0) return null;
  return (
    <View>
      <HorizontalScrollView ref={scrollView} contentContainerStyle={styles.row}>
        {featureCategories.map((category, index) => (
          <FeatureCategoryItem
            key={category.category_id || String(index)}
            featureCategoryItem={category}
            focusedItem={featureCategorySelected?.category_id ?? ""}
            onPress={onPressFeature}
          />
        ))}
      </HorizontalScrollView>
      {featureCategories.length > 1 && (
        <Touchable
          accessibilityLabel={getString("next")}
          pressedOpacity={0.75}
          style={styles.arrow}
          onPress={() => scrollView.current?.scrollToEnd({ animated: true })}
        >
          <appImage.Icons.ChevronRightSVG />
        </Touchable>
      )}
    </View>
  );
});

type ItemProps = {
  featureCategoryItem: FeaturedCategory;
  /** The id of the chosen subcategory, or an empty string. */
  focusedItem: string;
  onPress: (category: FeaturedCategory) => void;
};

const FeatureCategoryItem = memo(function FeatureCategoryItem(props: ItemProps) {
  const { featureCategoryItem, focusedItem, onPress } = props;
  const isChosen = focusedItem !== "" && featureCategoryItem.category_id === focusedItem;
  return (
    <Chip
      title={featureCategoryItem.category_name}
      isChosen={isChosen}
      isToggle
      onPress={() => onPress(featureCategoryItem)}
    />
  );
});

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  row: { gap: Spacing.Large, paddingTop: Spacing.Large, paddingLeft: Spacing.LargeXX, paddingRight: 44 },
  arrow: {
    position: "absolute",
    top: 13,
    right: 0,
    width: 28,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
});
