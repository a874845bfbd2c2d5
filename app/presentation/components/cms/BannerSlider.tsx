import { useFocusEffect } from "@react-navigation/native";
import { memo, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { RATIO_BANNER_IMAGE } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { ImageRenderer } from "../base/ImageRenderer";
import { Touchable } from "../base/Touchable";
import { forgetSight, isFirstSight } from "../base/useImpression";
import { useSeen } from "../base/useSeen";
import { useSignedIn } from "../base/useSignedIn";
import { getWindowWidth } from "../base/windowSize";
import { Carousel } from "./Carousel";
import { sendSelectPromotion, sendViewPromotion } from "./promotionEvents";
import { useOpenBanner } from "./useOpenBanner";

type Props = {
  node: PageNode;
  /** The flat form on top of category pages. */
  categoryCMS?: boolean;
};

const WIDTH = getWindowWidth();
const NO_SLIDES: PageNode[] = [];

const keyOf = ({ slide }: PageNode) => `viewItemListSent${slide?.event_label} - ${slide?.link_type_value}`;

/** The big banners of a page, from edge to edge. A banner counts as seen when the carousel comes to rest on it. */
export const BannerSlider = memo(function BannerSlider({ node, categoryCMS = false }: Props) {
  const slides = node.children ?? NO_SLIDES;
  const height = categoryCMS ? (345 * WIDTH) / 750 : WIDTH * RATIO_BANNER_IMAGE.ratio;
  const [isSeen, setSeen] = useState(false);
  const view = useSeen(setSeen);
  const openBanner = useOpenBanner();
  const isSignedIn = useSignedIn();

  // Each visit to the screen counts anew.
  useFocusEffect(useCallback(() => () => slides.map(keyOf).forEach(forgetSight), [slides]));

  const reportSight = (index: number) => {
    const node = slides[index];
    if (isSeen && node?.slide && isFirstSight(keyOf(node), node.slide)) sendViewPromotion(node.slide, node);
  };

  const open = (node: PageNode) => {
    MemoryGateway.set("StaticDivisi", false);
    if (!node.slide) return;
    sendSelectPromotion(node.slide, node);
    openBanner(node.slide);
  };

  return (
    <View ref={view} style={isSignedIn && styles.member}>
      <Carousel
        key={slides.length}
        count={slides.length}
        height={height}
        isSeen={isSeen}
        onSettle={reportSight}
        renderPage={(index, isInFront) => {
          const node = slides[index] ?? {};
          return (
            <Touchable
              accessibilityLabel={node.slide?.link_title || node.slide?.event_label}
              focusable={isInFront}
              pressedOpacity={0.75}
              onPress={() => open(node)}
            >
              <ImageRenderer source={node.slide?.media} style={{ width: WIDTH, height }} priority="high" />
            </Touchable>
          );
        }}
      />
    </View>
  );
});

const styles = StyleSheet.create({ member: { marginBottom: 20 } });
