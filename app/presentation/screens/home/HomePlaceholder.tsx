import { StyleSheet, View } from "react-native";
import { RATIO_BANNER_IMAGE } from "../../../config/DomainConstants";
import { NOTICE_HEIGHT } from "../../components/cms/SmartWebView";
import { getWindowWidth } from "../../components/windowSize";
import { appColor } from "../../theme/appColor";

/** Grey shapes where notice, banner and first products will stand. */
export const HomePlaceholder = () => (
  <View aria-busy style={styles.page}>
    <View style={styles.notice} />
    <View style={styles.banner} />
    <View style={styles.heading} />
    <View style={styles.cards}>
      <View style={styles.card} />
      <View style={styles.card} />
      <View style={styles.card} />
    </View>
  </View>
);

const width = getWindowWidth();
const grey = { backgroundColor: appColor.Hex.HexEEEEEE };

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  notice: { height: NOTICE_HEIGHT, backgroundColor: appColor.Black },
  banner: { height: width * RATIO_BANNER_IMAGE.ratio, ...grey },
  heading: { width: width / 2, height: 20, marginTop: 36, marginLeft: 24, borderRadius: 4, ...grey },
  cards: { flexDirection: "row", gap: 15, marginTop: 12, marginLeft: 24 },
  card: { width: 150, height: 320, borderRadius: 16, ...grey },
});
