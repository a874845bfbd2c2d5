import { StyleSheet, View } from "react-native";
import { RATIO_BANNER_IMAGE } from "../../../config/contentConstants";
import { NOTICE_HEIGHT } from "../../../config/homePageSizes";
import { appColor } from "../../../theme/appColor";
import { ProductStripPlaceholder } from "../../components/cms/ProductStripPlaceholder";

export const HomePlaceholder = () => (
  <View aria-busy style={styles.page}>
    <View style={styles.notice} />
    <View style={styles.banner} />
    <ProductStripPlaceholder />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  notice: { height: NOTICE_HEIGHT, backgroundColor: appColor.Black },
  // Reserves space for the bars below the real banner.
  banner: { aspectRatio: 1 / RATIO_BANNER_IMAGE.ratio, marginBottom: 20, backgroundColor: appColor.Hex.HexEEEEEE },
});
