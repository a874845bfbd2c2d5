import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";

export const ProductDetailPlaceholder = () => (
  <View style={styles.page}>
    <View style={styles.picture} />
    <View style={[styles.block, styles.line, { marginTop: 26 }]} />
    <View style={[styles.block, styles.line]} />
    <View style={[styles.block, styles.text]} />
    <View style={[styles.block, styles.heading]} />
    <View style={[styles.block, styles.text]} />
  </View>
);

const grey = appColor.Hex.HexF3F3F3;

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, backgroundColor: appColor.White, overflow: "hidden" },
  picture: { aspectRatio: 1, backgroundColor: grey },
  block: { borderRadius: 4, backgroundColor: grey },
  line: { width: "37%", height: 24, marginTop: 10 },
  text: { height: 80, marginTop: 16 },
  heading: { width: "55%", height: 24, marginTop: 20 },
});
