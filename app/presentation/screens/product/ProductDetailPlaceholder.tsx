import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getWindowWidth } from "../../components/base/windowSize";

const WIDTH = getWindowWidth();

type Block = { top: number; width: number; height: number };

const blocks: Block[] = [
  { top: 16, width: WIDTH - 32, height: WIDTH - 32 },
  { top: WIDTH + 10, width: WIDTH / 3, height: 24 },
  { top: WIDTH + 44, width: WIDTH / 3, height: 24 },
  { top: WIDTH + 84, width: WIDTH - 32, height: 80 },
  { top: WIDTH + 184, width: WIDTH / 2, height: 24 },
  { top: WIDTH + 224, width: WIDTH - 32, height: 80 },
];

/** Grey shapes in place of a product's page. */
export const ProductDetailPlaceholder = () => (
  <View style={styles.page}>
    {blocks.map((block, index) => (
      <View key={block.top} style={[styles.block, block, index > 0 && styles.rounded]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White, overflow: "hidden" },
  block: { position: "absolute", left: 16, backgroundColor: appColor.Hex.HexF3F3F3 },
  rounded: { borderRadius: 4 },
});
