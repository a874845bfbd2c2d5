import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appDimension } from "../../../theme/appDimension";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { Touchable } from "../../components/base/Touchable";
import { useReportImpression } from "../../components/base/useImpression";
import { reportBannerImpression } from "../../components/cms/bannerReports";

export const BRAND_CARD_KINDS = {
  popular: { width: 191, height: 160, impressionKey: "viewItemPopuplarListSent" },
  favourite: { width: 120, height: 78, impressionKey: "viewItemFavouriteListSent" },
} as const;

type Props = {
  item: PageNode;
  kind: keyof typeof BRAND_CARD_KINDS;
  isFirst: boolean;
  onPress: (item: PageNode) => void;
};

export const BrandCard = memo(function BrandCard({ item, kind, isFirst, onPress }: Props) {
  const { slide } = item;
  const { width, height, impressionKey } = BRAND_CARD_KINDS[kind];
  const view = useReportImpression({
    key: slide && `${impressionKey}${slide.event_label} - ${slide.link_type_value}`,
    report: () => reportBannerImpression(slide, item, "Brand Page"),
    oncePer: "view",
  });
  return (
    <View ref={view} style={[styles.card, isFirst && styles.first]}>
      <Touchable accessibilityLabel={slide?.event_label || slide?.link_title} onPress={() => onPress(item)}>
        <ImageRenderer source={slide?.media} style={{ width, height }} resizeMode="contain" />
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginRight: appDimension.Spacing.Large },
  first: { marginLeft: appDimension.Spacing.Large },
});
