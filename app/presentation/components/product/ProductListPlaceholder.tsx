import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getWindowWidth } from "../base/windowSize";

const pageWidth = getWindowWidth();
const cardWidth = (pageWidth - 48) / 2;
const imageHeight = (cardWidth * 4) / 3;

/** Grey shapes where the products of a list will stand. */
export const ProductListPlaceholder = memo(function ProductListPlaceholder() {
  return (
    <View aria-busy style={styles.page}>
      <View style={styles.header} />
      <View style={styles.cards}>
        {[1, 2, 3, 4].map((card) => (
          <View key={card} style={styles.card}>
            <View style={styles.image} />
            <View style={[styles.text, { top: imageHeight + 20, width: cardWidth / 2 }]} />
            <View style={[styles.text, { top: imageHeight + 45, width: (cardWidth * 2) / 3 }]} />
            <View style={[styles.text, { top: imageHeight + 70, width: (cardWidth * 2) / 3 }]} />
            <View style={[styles.text, styles.price]} />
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
  card: { width: cardWidth, height: 400 },
  image: { width: cardWidth, height: imageHeight, backgroundColor: grey },
  text: { position: "absolute", height: 20, borderRadius: 4, backgroundColor: grey },
  price: { top: imageHeight + 100, width: cardWidth, height: 36 },
});
