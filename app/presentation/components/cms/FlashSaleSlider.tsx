import { useEffect, useState } from "react";
import { Animated, Platform, ScrollView, StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../base/ImageRenderer";
import { ROW_ARROW_SIZE, RowArrow } from "../base/RowArrow";
import { useWindowWidth } from "../base/windowSize";
import { renderSlideTiles } from "./SlideTile";
import { getSlideWidth } from "./slideComponents";
import { useTileRow } from "./useTileRow";

export type SliderProps = { node: PageNode; imageWidth: number; imageHeight: number };

const GAP = appDimension.Spacing.Large;
const FIXED_IMAGE_LEFT = 20;

/**
 * The first slide of a flash sale is a fixed image. The other slides are tiles, which scroll over the image. For example:
 *
 *     margin 20 | fixed image 160 | gap 16 | tile 160 | gap 16 | tile 160 | end inset 176
 */
export function FlashSaleSlider({ node, imageWidth, imageHeight }: SliderProps) {
  const { background_color, banner_list: sliderType, infinite_loop, show_arrows } = node.options ?? {};
  const [fixedSlide, ...slides] = node.children ?? [];
  const windowWidth = useWindowWidth();
  const tileWidth = getSlideWidth(sliderType, imageWidth, windowWidth) ?? imageWidth;
  const spaceBeforeTiles = FIXED_IMAGE_LEFT + imageWidth;
  const snapOffsets = slides.map((_slide, index) => spaceBeforeTiles + index * (GAP + tileWidth));
  // The space after the last tile lets this tile scroll over the fixed image, but not out of the window.
  const spaceForFixedImage = imageWidth + GAP;
  const maxSpaceInWindow = windowWidth - tileWidth - GAP;
  const endInset = Math.min(spaceForFixedImage, maxSpaceInWindow);
  const row = useTileRow({ snapOffsets, endInset, advancesAutomatically: infinite_loop === true });
  const opacity = useAnimatedOpacity(row.isAtStart ? 1 : 0.15);
  // Sets only a minimum height, because tiles with a caption are higher than their image.
  const frameStyle = { minHeight: imageHeight + 2 * GAP, backgroundColor: background_color || undefined };
  const middleOfImages = GAP + imageHeight / 2;
  const arrowTop = middleOfImages - ROW_ARROW_SIZE / 2;
  return (
    <View ref={row.visibilityRef} style={[styles.frame, frameStyle]}>
      {fixedSlide && (
        <Animated.View style={[styles.fixedImage, { opacity }]}>
          <ImageRenderer source={fixedSlide.slide?.media} style={{ width: imageWidth, height: "100%" }} />
        </Animated.View>
      )}
      <ScrollView {...row.scrollViewProps} style={styles.tiles} contentContainerStyle={{ paddingRight: endInset }}>
        <View style={{ width: spaceBeforeTiles }} />
        {renderSlideTiles(slides, { width: tileWidth, height: imageHeight, sliderType, isFlashSale: true })}
      </ScrollView>
      {show_arrows && !row.isAtStart && (
        <RowArrow direction="previous" top={arrowTop} onPress={() => row.scrollByTile(-1)} />
      )}
      {show_arrows && !row.isAtEnd && <RowArrow direction="next" top={arrowTop} onPress={() => row.scrollByTile(1)} />}
    </View>
  );
}

function useAnimatedOpacity(toValue: number) {
  const [opacity] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    Animated.timing(opacity, { toValue, duration: 200, useNativeDriver: Platform.OS !== "web" }).start();
  }, [opacity, toValue]);
  return opacity;
}

const styles = StyleSheet.create({
  frame: { width: "100%", overflow: "hidden" },
  fixedImage: { position: "absolute", top: 0, bottom: 0, left: FIXED_IMAGE_LEFT },
  tiles: { marginVertical: appDimension.Spacing.Small },
});
