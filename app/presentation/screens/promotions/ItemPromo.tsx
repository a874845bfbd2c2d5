import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import { PromoConfigHelper } from "../../../domain/catalog/PromoHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useReportImpression } from "../../components/base/useImpression";
import { useWindowWidth } from "../../components/base/windowSize";
import { getPromotionImpressionKey, reportPromotionImpression, reportPromotionTap } from "./promoReports";
import { categoryPromo, PICTURE_ASPECT_RATIO } from "./promoRules";
import { VoucherCode } from "./VoucherCode";

type Props = { promotion: PromoRecord; index: number };

export const ItemPromo = memo(function ItemPromo({ promotion, index }: Props) {
  const view = useReportImpression({
    key: getPromotionImpressionKey(promotion),
    report: () => reportPromotionImpression(promotion),
    oncePer: "view",
  });
  const open = () => {
    reportPromotionTap(promotion);
    NavigationController.navigate(Routes.PromoDetailScreen, { promoItem: { item: promotion, index } });
  };
  const height = useWindowWidth() / PICTURE_ASPECT_RATIO;
  return (
    <View ref={view} style={styles.card}>
      <Touchable accessibilityLabel={promotion.promo_title} pressedOpacity={0.8} onPress={open}>
        <ImageRenderer source={PromoConfigHelper.getImageUrl(promotion.image)} style={{ height }} />
      </Touchable>
      {promotion.category === categoryPromo.online && <Terms promotion={promotion} />}
    </View>
  );
});

function Terms({ promotion: { end_date = "", short_description, voucher_code } }: { promotion: PromoRecord }) {
  const period = `${getString("promoPeriod")} : ${end_date}`;
  const minimum = short_description && `${getString("minimumPurchase")} : ${short_description}`;
  return (
    <View style={styles.terms}>
      <TextPrimary fontWeight="600">{period}</TextPrimary>
      {minimum ? <TextPrimary fontWeight="600">{minimum}</TextPrimary> : null}
      {voucher_code ? (
        <View style={styles.code}>
          <VoucherCode code={voucher_code} separator=": " />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 15,
    marginBottom: 15,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    borderRadius: 8,
    overflow: "hidden",
  },
  terms: { gap: 5, padding: 15 },
  code: { marginTop: appDimension.Spacing.SmallX },
});
