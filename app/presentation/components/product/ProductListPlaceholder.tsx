import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";

export const ProductListPlaceholder = memo(function ProductListPlaceholder() {
  return (
    <View aria-busy style={styles.page}>
      <View style={styles.header} />
      <View style={styles.cards}>
        {[1, 2, 3, 4].map((card) => (
          <View key={card} style={styles.card}>
            <View style={styles.image} />
            <View style={[styles.text, styles.brand]} />
            <View style={styles.text} />
            <View style={styles.text} />
            <View style={styles.price} />
          </View>
        ))}
      </View>
    </View>
  );
});

const grey = appColor.Hex.HexEEEEEE;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", backgroundColor: appColor.White },
  header: { height: 40, marginTop: 16, marginBottom: 14, marginHorizontal: 16, borderRadius: 4, backgroundColor: grey },
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 16, rowGap: 10, paddingHorizontal: 16 },
  card: { flexGrow: 1, flexBasis: "40%", height: 400 },
  image: { aspectRatio: 3 / 4, backgroundColor: grey },
  text: { width: "67%", height: 20, marginTop: 5, borderRadius: 4, backgroundColor: grey },
  brand: { width: "50%", marginTop: 20 },
  price: { height: 36, marginTop: 10, borderRadius: 4, backgroundColor: grey },
});
