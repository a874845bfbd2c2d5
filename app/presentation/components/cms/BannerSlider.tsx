import { useFocusEffect } from "@react-navigation/native";
import { memo, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { RATIO_BANNER_IMAGE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { clearImpression, recordFirstImpression } from "../base/useImpression";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";
import { useSignedIn } from "../base/useSignedIn";
import { useWindowWidth } from "../base/windowSize";
import { getBannerImpressionKey, reportBannerImpression, reportBannerTap } from "./bannerReports";
import { Carousel } from "./Carousel";
import { useOpenBanner } from "./useOpenBanner";

/** "main" is tall, for the home page. "category" is flat, for category pages. "promo" has arrows and dots. */
export type BannerDesign = "main" | "category" | "promo";

type Props = {
  node: PageNode;
  design?: BannerDesign;
  /** Despite the name, the height divided by the width. */
  whRatio?: number;
};

const CATEGORY_BANNER_RATIO = 345 / 750;
const NO_SLIDES: PageNode[] = [];

/**
 * Full-width banners. The impression of a banner is reported when the carousel stops at it. The first banner is already
 * visible at the start, so it is only reported when the carousel comes back to it.
 */
export const BannerSlider = memo(function BannerSlider({ node, design = "main", whRatio }: Props) {
  const slides = node.children ?? NO_SLIDES;
  const defaultRatio = design === "category" ? CATEGORY_BANNER_RATIO : RATIO_BANNER_IMAGE.ratio;
  const height = useWindowWidth() * (whRatio ?? defaultRatio);
  const isPromo = design === "promo";
  const [isVisible, setVisible] = useState(false);
  const view = useOnVisibilityChange(setVisible);
  const openBanner = useOpenBanner();
  const isSignedIn = useSignedIn();

  // Clear the impressions when the shopper leaves the screen, so that the banners are reported again at the next visit.
  const clearImpressionsOnBlur = useCallback(
    () => () => {
      for (const { slide } of slides) clearImpression(getBannerImpressionKey(slide));
    },
    [slides],
  );
  useFocusEffect(clearImpressionsOnBlur);

  const reportImpression = (index: number) => {
    const banner = slides[index];
    if (!isVisible || !banner?.slide) return;
    if (recordFirstImpression(getBannerImpressionKey(banner.slide))) reportBannerImpression(banner.slide, banner);
  };

  const handlePress = (banner: PageNode) => {
    if (!banner.slide) return;
    reportBannerTap(banner.slide, banner);
    openBanner(banner.slide);
  };

  return (
    <View ref={view} style={isSignedIn && !isPromo && styles.member}>
      <Carousel
        // Resets the scroll position, which depends on the number of banners.
        key={slides.length}
        count={slides.length}
        height={height}
        isVisible={isVisible}
        onSettle={reportImpression}
        hasArrows={isPromo}
        renderIndicator={isPromo ? (index) => <IndicatorDots count={slides.length} activeIndex={index} /> : undefined}
        renderPage={(index) => {
          const banner = slides[index] ?? {};
          const caption = isPromo ? Utilities.unEntity(banner.slide?.children?.[0]?.button?.text) : "";
          return (
            <Touchable
              accessibilityLabel={caption || banner.slide?.link_title || banner.slide?.event_label}
              pressedOpacity={0.75}
              onPress={() => handlePress(banner)}
            >
              <ImageRenderer source={banner.slide?.media} style={{ width: "100%", height }} priority="high" />
              {caption ? <TextPrimary style={styles.caption}>{caption}</TextPrimary> : null}
            </Touchable>
          );
        }}
      />
    </View>
  );
});

const IndicatorDots = ({ count, activeIndex }: { count: number; activeIndex: number }) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_dot, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is identified by its index.
      <View key={index} style={[styles.dot, index === activeIndex && styles.active]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  // Separates the banner from the recently viewed products below it, which only members see.
  member: { marginBottom: 20 },
  caption: {
    position: "absolute",
    bottom: 50,
    alignSelf: "center",
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: appColor.White,
  },
  // The background keeps the dots visible on banners of any colour.
  dots: {
    position: "absolute",
    bottom: 8,
    alignSelf: "center",
    flexDirection: "row",
    gap: 8,
    padding: 4,
    borderRadius: 8,
    backgroundColor: "rgba(255, 255, 255, 0.8)",
  },
  dot: { width: 8, height: 8, borderRadius: 5, backgroundColor: appColor.Hex.Hex9F9FA2 },
  active: { backgroundColor: "#E1001E" },
});
