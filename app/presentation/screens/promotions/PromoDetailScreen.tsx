import { ScrollView, StyleSheet, View } from "react-native";
import { buildArticlePage } from "../../../domain/catalog/descriptionHtml";
import { PromoConfigHelper } from "../../../domain/catalog/PromoHelper";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { HtmlView } from "../../../platform/HtmlView";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { categoryPromo, PICTURE_ASPECT_RATIO } from "./promoRules";
import { VoucherCode } from "./VoucherCode";

export function PromoDetailScreen({ route }: ScreenProps<"PromoDetailScreen">) {
  const { item } = route.params.promoItem;
  const { category, promo_title, start_date = "", end_date = "", short_description = "", voucher_code } = item;
  const isOnline = category === categoryPromo.online;
  const minimumPurchase = <Term label={getString("minimumPurchase")} text={short_description} />;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <ImageRenderer source={PromoConfigHelper.getImageUrl(item.image)} style={styles.picture} priority="high" />
      <View style={styles.texts}>
        <Heading fontWeight="700">{promo_title}</Heading>
        {isOnline ? (
          <>
            <Term label={getString("promoPeriod")} text={end_date} />
            {minimumPurchase}
            {voucher_code ? (
              <View style={styles.code}>
                <VoucherCode code={voucher_code} separator=" :  " />
              </View>
            ) : null}
          </>
        ) : (
          <>
            {minimumPurchase}
            <Term label={getString("promoPeriod")} text={`${start_date} - ${end_date}`} />
          </>
        )}
      </View>
      {item.description ? (
        <HtmlView label={promo_title} html={buildArticlePage(item.description)} style={styles.description} />
      ) : null}
    </ScrollView>
  );
}

const Term = ({ label, text }: { label: string; text: string }) =>
  text ? (
    <View style={styles.term}>
      <TextPrimary fontWeight="700">{label}</TextPrimary>
      <TextPrimary fontSize={appDimension.Font.Medium}>{text}</TextPrimary>
    </View>
  ) : null;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingBottom: 16 + DeviceHelper.bottomSpace() },
  picture: { aspectRatio: PICTURE_ASPECT_RATIO },
  texts: { gap: appDimension.Spacing.Medium, padding: 16 },
  term: { gap: 2 },
  code: {
    marginVertical: 4,
    paddingVertical: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  description: { marginHorizontal: 16 },
});
