import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";

export const ProductStripPlaceholder = () => (
  <View aria-busy style={styles.strip}>
    <View style={styles.heading} />
    <View style={styles.cards}>
      <View style={styles.card} />
      <View style={styles.card} />
      <View style={styles.card} />
    </View>
  </View>
);

const grey = { backgroundColor: appColor.Hex.HexEEEEEE };

const styles = StyleSheet.create({
  strip: { width: "100%", marginTop: 16, marginBottom: 32, overflow: "hidden" },
  heading: { width: "50%", height: 20, marginLeft: 24, borderRadius: 4, ...grey },
  cards: { flexDirection: "row", gap: 15, marginTop: 16, marginLeft: 24 },
  card: { width: 150, height: 315, borderRadius: 16, ...grey },
});
