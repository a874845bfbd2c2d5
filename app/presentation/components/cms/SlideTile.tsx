import { memo } from "react";
import { StyleSheet } from "react-native";
import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appDimension } from "../../../theme/appDimension";
import { Touchable } from "../base/Touchable";
import { useImpression } from "../base/useImpression";
import { sendViewPromotion } from "./promotionEvents";
import { openSlideLink } from "./rowTaps";
import { getSlideComponent } from "./slideComponents";

type Props = {
  item: PageNode;
  /** Of tiles whose kind has no size of its own. */
  width: number;
  height: number;
  /** One of `bannerType`. */
  sliderType?: string;
  isFlashSale?: boolean;
};

/** The tiles of a slider. They must be the row's own children, to which a browser snaps. */
export const renderSlideTiles = (slides: readonly PageNode[] = [], look: Omit<Props, "item">) =>
  slides.map((slide, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a tile is known by its place.
    <ItemView key={index} item={slide} {...look} />
  ));

/** Their sights count once, also in a sale. */
const REPORTED_ONCE: (string | undefined)[] = [bannerType.PROMO_BRAND, bannerType.CATEGORY_POPULAR];

/** One tile of a slider. */
const ItemView = memo(function ItemView(props: Props) {
  const { item, width, height, sliderType, isFlashSale = false } = props;
  const { slide = {}, options = {} } = item;
  const view = useImpression({
    key: `viewFlashItemListSent${slide.image_name} - ${slide.link_title}`,
    report: () => sendViewPromotion(slide, item),
    isPerVisit: isFlashSale && !REPORTED_ONCE.includes(sliderType),
  });
  const Slide = getSlideComponent(sliderType);
  return (
    <Touchable
      ref={view}
      accessibilityLabel={Utilities.unEntity(slide.subtitle || slide.link_title || slide.event_label)}
      style={styles.tile}
      onPress={() => openSlideLink(item)}
    >
      <Slide slide={slide} options={options} width={width} height={height} isFlashSale={isFlashSale} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  tile: { marginLeft: appDimension.Spacing.Large, marginVertical: appDimension.Spacing.Small },
});
