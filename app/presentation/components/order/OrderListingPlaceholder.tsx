import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";

export const OrderListingPlaceholder = () => (
  <View aria-busy style={styles.page}>
    {[1, 2, 3].map((card) => (
      <View key={card} style={styles.card}>
        <View style={[styles.bar, styles.short]} />
        <View style={styles.bar} />
        <View style={styles.product}>
          <View style={styles.picture} />
          <View style={styles.texts}>
            <View style={[styles.bar, styles.short]} />
            <View style={styles.bar} />
            <View style={[styles.bar, styles.short]} />
          </View>
        </View>
        <View style={styles.bar} />
      </View>
    ))}
  </View>
);

const grey = appColor.Hex.HexEEEEEE;
const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", gap: Large, paddingHorizontal: Large },
  card: { gap: Medium, padding: Medium, borderWidth: 1, borderColor: appColor.Hex.HexE5E5E5 },
  bar: { width: "70%", height: 14, borderRadius: 4, backgroundColor: grey },
  short: { width: "40%" },
  product: { flexDirection: "row", gap: Medium },
  picture: { width: 70, height: 89, backgroundColor: grey },
  texts: { flex: 1, justifyContent: "center", gap: Medium },
});
