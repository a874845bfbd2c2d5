import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { type ImpressionPeriod, useReportImpression } from "../base/useImpression";
import { useIsNarrowWindow } from "../base/windowSize";
import { getBannerImpressionKey, reportBannerImpression } from "./bannerReports";
import { COLUMN_GAP, type Size } from "./buildRowPartsWith";
import { getHeadingStyle } from "./getHeadingStyle";

type Props = {
  node: PageNode;
  size: Size;
  caption: string;
  isFullWidth: boolean;
  isInColumn: boolean;
  reportOncePer: ImpressionPeriod;
  onPress: (node: PageNode) => void;
};

export function ImageView({ node, size, caption, isFullWidth, isInColumn, reportOncePer, onPress }: Props) {
  const { image = {}, options } = node;
  const isReported = image.event_label && image.ignore_promotion === "false";
  const view = useReportImpression({
    // Without a key, the impression isn't reported.
    key: isReported ? getBannerImpressionKey(image) : undefined,
    report: () => reportBannerImpression(image, node),
    oncePer: reportOncePer,
  });
  const captionLines = useIsNarrowWindow() ? 4 : 3;
  const captionStyle = { width: size.width, minHeight: CAPTION_PADDING + captionLines * CAPTION_LINE_HEIGHT };
  const isCard = !isFullWidth;
  // The lower corners of a card belong to the caption, if there is one. The weekly promotion is always round.
  const hasRoundBottom = (isCard && caption === "") || image.banner_id === WEEKLY_PROMOTION_ID;
  return (
    <View ref={view} style={isCard && [styles.withMargin, isInColumn && styles.inColumn]}>
      <Touchable accessibilityLabel={caption || image.link_title || image.event_label} onPress={() => onPress(node)}>
        <ImageRenderer
          source={image.media}
          style={[size, isCard && styles.roundTop, hasRoundBottom && styles.roundBottom]}
        />
        {caption !== "" && (
          <View style={[styles.caption, captionStyle]}>
            <TextPrimary
              numberOfLines={captionLines}
              style={getHeadingStyle({ heading_size: options?.heading_size || "h4", align: options?.align || "left" })}
            >
              {caption}
            </TextPrimary>
          </View>
        )}
      </Touchable>
    </View>
  );
}

/** A small image between the products of a strip. Tapping it does nothing. */
export function ImageContain({ node, reportOncePer }: Pick<Props, "node" | "reportOncePer">) {
  const { image = {} } = node;
  const { image_text_top, image_text_bottom, media } = image;
  const view = useReportImpression({
    key: image.event_label ? getBannerImpressionKey(image) : undefined,
    report: () => reportBannerImpression(image, node),
    oncePer: reportOncePer,
  });
  return (
    <View ref={view} style={styles.tile}>
      {Boolean(image_text_top) && (
        <TextPrimary
          numberOfLines={1}
          fontSize={appDimension.Font.MediumX}
          fontWeight="600"
          style={styles.textAboveImage}
        >
          {image_text_top}
        </TextPrimary>
      )}
      <ImageRenderer source={media} style={styles.tileImage} />
      {Boolean(image_text_bottom) && (
        <TextPrimary fontWeight="600" textDecorationLine="underline">
          {image_text_bottom}
        </TextPrimary>
      )}
    </View>
  );
}

const WEEKLY_PROMOTION_ID = "Promo Minggu ini";
const RADIUS = 16;
const CAPTION_PADDING = 28;
const CAPTION_LINE_HEIGHT = 24;

const styles = StyleSheet.create({
  withMargin: { paddingTop: COLUMN_GAP },
  inColumn: { marginLeft: COLUMN_GAP },
  roundTop: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  roundBottom: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  caption: {
    marginBottom: appDimension.Spacing.Small,
    padding: appDimension.Spacing.Medium,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: appColor.White,
    boxShadow: "0 2px 4px rgba(0, 0, 0, 0.08)",
  },
  tile: { width: 130, alignItems: "center" },
  tileImage: { width: 120, height: 120 },
  textAboveImage: { lineHeight: 20, textAlign: "center" },
});
