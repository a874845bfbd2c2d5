import { memo } from "react";
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appDimension } from "../../../theme/appDimension";
import { useWindowWidth } from "../base/windowSize";
import { FlashSaleSlider, type SliderProps } from "./FlashSaleSlider";
import { renderSlideTiles } from "./SlideTile";
import { getSlideWidth } from "./slideComponents";
import { useTileRow } from "./useTileRow";

type Props = {
  node: PageNode;
  /** The size of a tile, unless its slider type defines another one. */
  imageWidth?: number;
  imageHeight?: number;
  /** Shows the first slide as a fixed image behind the others. */
  isFlashSale?: boolean;
};

const MAX_HEIGHT = 96;

/** `maxHeight` can be "70px" or 70. */
const parseTileHeight = (maxHeight?: string | number) =>
  maxHeight ? Math.min(MAX_HEIGHT, Number(String(maxHeight).replace(/\D/g, ""))) : MAX_HEIGHT;

export const HomeSlider = memo(function HomeSlider(props: Props) {
  const { node, imageWidth = 70, imageHeight, isFlashSale = false } = props;
  const height = imageHeight || parseTileHeight(node.options?.max_height);
  const Slider = isFlashSale ? FlashSaleSlider : TileSlider;
  return <Slider node={node} imageWidth={imageWidth} imageHeight={height} />;
});

function TileSlider({ node, imageWidth, imageHeight }: SliderProps) {
  const { banner_list: sliderType, infinite_loop } = node.options ?? {};
  const tileWidth = getSlideWidth(sliderType, imageWidth, useWindowWidth());
  // Tiles that are as wide as their text have no `tileWidth`, so their row can't scroll by a fixed step.
  const step = tileWidth === undefined ? undefined : tileWidth + appDimension.Spacing.Large;
  const row = useTileRow({ step, advancesAutomatically: infinite_loop === true });
  return (
    <View ref={row.visibilityRef} style={styles.row}>
      <ScrollView {...row.scrollViewProps} style={styles.list} contentContainerStyle={styles.content}>
        {renderSlideTiles(node.children, { width: tileWidth ?? imageWidth, height: imageHeight, sliderType })}
      </ScrollView>
    </View>
  );
}

const { Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", width: "100%", marginTop: Small },
  // Without this padding, browsers would scroll to the first tile, and hide the space to the left of it.
  list: { scrollPaddingLeft: Small } as ViewStyle,
  content: { paddingLeft: Small, paddingRight: Large, paddingBottom: Small },
});
