import { memo } from "react";
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appDimension } from "../../../theme/appDimension";
import { useWindowWidth } from "../base/windowSize";
import { FlashSaleSlider } from "./FlashSaleSlider";
import { renderSlideTiles } from "./SlideTile";
import { getSlideWidth } from "./slideComponents";
import { type SliderProps, useTileRow } from "./useTileRow";

type Props = {
  node: PageNode;
  /** Of tiles whose kind has no size of its own. */
  imageWidth?: number;
  imageHeight?: number;
  /** The first slide becomes the picture behind the row. */
  isFlashSale?: boolean;
};

const MAX_HEIGHT = 96;

/** Of a length such as "300px" or 300. */
const parseHeight = (length?: string | number) =>
  length ? Math.min(MAX_HEIGHT, Number(String(length).replace(/\D/g, ""))) : MAX_HEIGHT;

/** A row of tiles to swipe through: banners, brands, categories, vouchers or news. */
export const HomeSlider = memo(function HomeSlider(props: Props) {
  const { node, imageWidth = 70, imageHeight, isFlashSale = false } = props;
  const height = imageHeight || parseHeight(node.options?.max_height);
  const Slider = isFlashSale ? FlashSaleSlider : TileSlider;
  return <Slider node={node} width={imageWidth} height={height} />;
});

function TileSlider({ node, width, height }: SliderProps) {
  const { banner_list, infinite_loop } = node.options ?? {};
  const ownWidth = getSlideWidth(banner_list, width, useWindowWidth());
  const step = ownWidth && ownWidth + appDimension.Spacing.Large;
  const row = useTileRow({ step, advancesAutomatically: infinite_loop === true });
  return (
    <View ref={row.visibilityRef} style={styles.row}>
      <ScrollView {...row.scrollViewProps} style={styles.list} contentContainerStyle={styles.content}>
        {renderSlideTiles(node.children, { width: ownWidth ?? width, height, sliderType: banner_list })}
      </ScrollView>
    </View>
  );
}

const { Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", width: "100%", marginTop: Small },
  // With the tiles' own margin they begin where headings and products do. Browsers would scroll that room away.
  list: { scrollPaddingLeft: Small } as ViewStyle,
  content: { paddingLeft: Small, paddingRight: Large, paddingBottom: Small },
});
