import { memo } from "react";
import { StyleSheet } from "react-native";
import { bannerType } from "../../../config/contentConstants";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appDimension } from "../../../theme/appDimension";
import { Touchable } from "../base/Touchable";
import { useReportImpression } from "../base/useImpression";
import { reportBannerImpression } from "./bannerReports";
import { openSlideLink } from "./rowTaps";
import { getSlideComponent } from "./slideComponents";

type Props = {
  item: PageNode;
  width: number;
  height: number;
  /** A value of `bannerType`. */
  sliderType?: string;
  isFlashSale?: boolean;
};

/** This is a function and not a component, because browsers only snap to direct children of the scroll view. */
export const renderSlideTiles = (slides: readonly PageNode[] = [], tileProps: Omit<Props, "item">) =>
  slides.map((slide, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a tile is identified by its index.
    <ItemView key={index} item={slide} {...tileProps} />
  ));

/** In a flash sale, tiles are reported again at each visit, except for tiles of these slider types. */
const REPORTED_ONCE: (string | undefined)[] = [bannerType.PROMO_BRAND, bannerType.CATEGORY_POPULAR];

const ItemView = memo(function ItemView(props: Props) {
  const { item, width, height, sliderType, isFlashSale = false } = props;
  const { slide = {}, options = {} } = item;
  const view = useReportImpression({
    key: `viewFlashItemListSent${slide.image_name} - ${slide.link_title}`,
    report: () => reportBannerImpression(slide, item),
    oncePer: isFlashSale && !REPORTED_ONCE.includes(sliderType) ? "visit" : "appLaunch",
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
