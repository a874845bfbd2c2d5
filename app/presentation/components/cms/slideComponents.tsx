// The designs of slider tiles. The shop's editors choose one design (`bannerType`) for the whole slider.

import type { ReactNode } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { bannerType } from "../../../config/contentConstants";
import type { CMSItemOptions, CMSItemSlide } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { getAlignmentStyle, HEADING_SIZES } from "./getHeadingStyle";

/**
 * The same props go to each design, which picks what it needs. Some ignore `width` because their
 * styles or their text set it.
 */
type SlideProps = {
  slide: CMSItemSlide;
  options: CMSItemOptions;
  width: number;
  /** Only used by designs that don't define their own height. */
  height: number;
  /**
   * Only `PlainSlide` reads this: it rounds the picture's corners and makes the name bolder.
   */
  isFlashSale: boolean;
};

type SlideComponent = (props: SlideProps) => ReactNode;

/**
 * This and the next constant serve both the styles and `SLIDE_TYPES`. The width reported for a
 * tile must match the width drawn, so change them here and not in one of those places.
 */
const BRAND_SIZE = 70;
const BRAND_STORY_WIDTH = 120;

/**
 * The height follows from the width in the ratio 113 to 335. In a window 390 wide, the tile is
 * about 339 wide and 114 high.
 */
const WideSlide: SlideComponent = ({ slide, width }) => (
  <ImageRenderer source={slide.media} style={[styles.rounded, { width, height: (113 * width) / 335 }]} />
);

/**
 * `contain` shows the whole logo whatever its shape, inside a box that leaves `Small` free on each
 * side.
 */
const BrandSlide: SlideComponent = ({ slide }) => (
  <View style={styles.brandBox}>
    <ImageRenderer source={slide.media} resizeMode="contain" style={styles.brandLogo} />
  </View>
);

/**
 * The caption is positioned absolutely over the lower part of the picture, so a longer text grows
 * upwards and doesn't change the tile's height.
 */
const BrandStorySlide: SlideComponent = ({ slide, options }) => (
  <View style={styles.brandStory}>
    <ImageRenderer source={slide.media} style={styles.brandStoryImage} />
    <TextPrimary color={appColor.White} style={[styles.textOverImage, getCaptionStyle(options.heading_size)]}>
      {Utilities.unEntity(slide.subtitle)}
    </TextPrimary>
  </View>
);

/**
 * The text below the picture comes from `event_label`, not from `subtitle` as in other designs. An
 * empty heading size counts as "h6". Two lines at most are shown, and the caption's minimum height
 * keeps cards with short titles from shrinking.
 */
const NewsSlide: SlideComponent = ({ slide, options, width }) => (
  <View style={[styles.newsCard, { width }]}>
    <ImageRenderer source={slide.media} style={styles.newsImage} />
    <View style={styles.caption}>
      <TextPrimary
        numberOfLines={2}
        style={[getCaptionStyle(options.heading_size || "h6"), getAlignmentStyle(options.align)]}
      >
        {Utilities.unEntity(slide.event_label)}
      </TextPrimary>
    </View>
  </View>
);

/**
 * Sets no width, so the tile grows with its text. Without a picture the icon is left out and takes
 * no space.
 */
const CategorySlide: SlideComponent = ({ slide }) => (
  <View style={styles.category}>
    {slide.media ? <ImageRenderer source={slide.media} style={styles.icon} /> : null}
    <TextPrimary style={styles.categoryText}>{Utilities.unEntity(slide.subtitle)}</TextPrimary>
  </View>
);

const CouponSlide: SlideComponent = ({ slide, width }) => (
  <ImageRenderer source={slide.media} style={{ width, height: (80 * width) / 269 }} />
);

/**
 * The fallback design, and the only one that uses `height`. That is the height of the picture
 * alone: a subtitle or a name makes the tile taller, and an empty one adds nothing.
 */
const PlainSlide: SlideComponent = ({ slide, width, height, isFlashSale }) => (
  <View style={{ width }}>
    <ImageRenderer source={slide.media} style={[{ width, height }, isFlashSale && styles.rounded]} />
    {slide.subtitle ? <TextPrimary style={styles.subtitle}>{Utilities.unEntity(slide.subtitle)}</TextPrimary> : null}
    {slide.slide_name ? (
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight={isFlashSale ? "600" : "400"} style={styles.name}>
        {Utilities.unEntity(slide.slide_name)}
      </TextPrimary>
    ) : null}
  </View>
);

const getNewsTileWidth = (windowWidth: number) => windowWidth / 1.45;

/**
 * An entry without `width` means that its tiles differ in width; `getSlideWidth` passes this on as
 * `undefined`.
 */
type SlideType = { component: SlideComponent; width?: (windowWidth: number) => number };

const SLIDE_TYPES = new Map<string | undefined, SlideType>([
  [bannerType.COMMON_BANNER, { component: WideSlide, width: (windowWidth) => windowWidth / 1.15 }],
  [bannerType.BRAND_POPULAR, { component: BrandSlide, width: () => BRAND_SIZE }],
  [bannerType.PROMO_BRAND, { component: BrandStorySlide, width: () => BRAND_STORY_WIDTH }],
  [bannerType.PROMO_TERBARU, { component: NewsSlide, width: getNewsTileWidth }],
  [bannerType.BERITA_TERKINI, { component: NewsSlide, width: getNewsTileWidth }],
  // The width of a category tile depends on its text.
  [bannerType.CATEGORY_POPULAR, { component: CategorySlide }],
  [bannerType.COUPON_SLIDER, { component: CouponSlide, width: (windowWidth) => windowWidth / 1.75 }],
]);

/**
 * A missing or unknown type gets `PlainSlide`. The results are constants of this module, so React
 * sees the same component on each render and keeps the mounted tiles.
 */
export const getSlideComponent = (sliderType?: string): SlideComponent =>
  SLIDE_TYPES.get(sliderType)?.component ?? PlainSlide;

/** Returns `undefined` if the tiles have different widths. */
export function getSlideWidth(
  sliderType: string | undefined,
  defaultWidth: number,
  windowWidth: number,
): number | undefined {
  // Look up the entry before its width. Falling back with `??` on the width itself would give
  // category tiles `defaultWidth`, although they have no common width. Only types without an entry
  // get the default.
  const slideType = SLIDE_TYPES.get(sliderType);
  return slideType ? slideType.width?.(windowWidth) : defaultWidth;
}

/**
 * "h6" is handled before the lookup, so captions use their own style for it. Sizes that
 * `HEADING_SIZES` doesn't contain end up with the smaller default caption.
 */
function getCaptionStyle(size?: string): TextStyle {
  if (size === "h6") return styles.smallCaption;
  return HEADING_SIZES.get(size) ?? styles.defaultCaption;
}

const { Small, SmallX, Medium, Large } = appDimension.Spacing;
const RADIUS = 16;
const shadow = "0 1px 4px rgba(0, 0, 0, 0.12)";

/**
 * The components above read these styles only while rendering, when the whole module has already
 * run, so they can be defined last.
 */
const styles = StyleSheet.create({
  rounded: { borderRadius: RADIUS },
  brandBox: {
    width: BRAND_SIZE,
    height: BRAND_SIZE,
    borderRadius: RADIUS,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexEEEEEE,
  },
  brandLogo: { width: BRAND_SIZE - 2 * Small, height: BRAND_SIZE - 2 * Small },
  brandStory: { width: BRAND_STORY_WIDTH, marginBottom: Large, borderRadius: RADIUS, boxShadow: shadow },
  brandStoryImage: { width: BRAND_STORY_WIDTH, height: 200, borderRadius: RADIUS },
  textOverImage: { position: "absolute", bottom: 20, left: 0, right: 0, marginHorizontal: Medium, textAlign: "center" },
  newsCard: { borderRadius: RADIUS, backgroundColor: appColor.White, boxShadow: shadow },
  newsImage: { width: "100%", aspectRatio: 2.8 / 1.45, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  caption: { minHeight: 62, justifyContent: "center", paddingHorizontal: Medium, paddingVertical: Small },
  category: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    height: 36,
    paddingLeft: Small,
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  icon: { width: 20, height: 20 },
  categoryText: { paddingLeft: Small, paddingRight: Large },
  subtitle: { marginTop: Large, textAlign: "center" },
  name: { marginTop: SmallX, textAlign: "center" },
  smallCaption: { fontSize: 12, fontWeight: "600" },
  defaultCaption: { fontSize: 10, fontWeight: "400" },
});
