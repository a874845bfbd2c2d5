import { useMemo } from "react";
import { fontScale } from "../../../platform/fontScale";
import { appDimension } from "../../../theme/appDimension";
import { useIsWideWindow, useWindowWidth } from "../base/windowSize";
import { HEIGHT_BELOW_PICTURE } from "../product/ProductItem";

/** This width has room for three colours, the number of further colours and the wishlist icon. */
const MIN_CARD_WIDTH = 130;
const MIN_SPACING_PER_CARD = 6;
const MIN_GAP = 8;
const MARGIN = appDimension.Spacing.LargeXX;
const ROW_GAP = 16;

const PICTURE_HEIGHT = 227;
/** For pictures that are as wide as the window. */
const PICTURE_ASPECT_RATIO = 0.8;

export type GridLayout = ReturnType<typeof useGridLayout>;

/**
 * Spreads the cards of a row over the window. In smaller windows, first the cards shrink, then the gap, then the margins:
 *
 *     window 376: margin 24 | card 148 | gap 32 | card 148 | margin 24
 *     window 340: margin 24 | card 130 | gap 32 | card 130 | margin 24
 *     window 316: margin 24 | card 130 | gap  8 | card 130 | margin 24
 *     window 280: margin  6 | card 130 | gap  8 | card 130 | margin  6
 */
export function useGridLayout() {
  const windowWidth = useWindowWidth();
  const isWide = useIsWideWindow();
  return useMemo(() => {
    // With a large font size, a card needs the whole width of a phone for its prices.
    const phoneColumnCount = fontScale > 1.4 ? 1 : 2;
    const columnCount = isWide ? 4 : phoneColumnCount;
    const normalSpacingPerCard = isWide ? 21 : 40;

    const widthWithSpacing = windowWidth / columnCount;
    const normalWidth = widthWithSpacing - normalSpacingPerCard;
    const largestWidth = widthWithSpacing - MIN_SPACING_PER_CARD;
    const width = normalWidth >= MIN_CARD_WIDTH ? normalWidth : Math.min(MIN_CARD_WIDTH, largestWidth);
    const pictureHeight = columnCount === 1 ? width / PICTURE_ASPECT_RATIO : PICTURE_HEIGHT;
    const height = pictureHeight + HEIGHT_BELOW_PICTURE;

    const spacing = windowWidth - columnCount * width;
    const gapCount = columnCount - 1;
    const margin = Math.min(MARGIN, (spacing - gapCount * MIN_GAP) / 2);
    const gap = gapCount === 0 ? 0 : (spacing - 2 * margin) / gapCount;
    const columns = Array.from({ length: columnCount }, (_card, column) => ({
      width,
      height,
      left: margin + column * (width + gap),
    }));
    return { columns, cardHeight: height, rowHeight: height + ROW_GAP };
  }, [windowWidth, isWide]);
}
