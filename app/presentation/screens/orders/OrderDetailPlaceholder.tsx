import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { SectionDivider } from "../../components/order/OrderParts";

const TextLines = () => [1, 2, 3].map((line) => <View key={line} style={styles.line} />);

export const OrderDetailPlaceholder = () => (
  <View aria-busy style={styles.page}>
    <TextLines />
    <SectionDivider />
    <View style={styles.product}>
      <View style={styles.picture} />
      <View style={styles.texts}>
        <TextLines />
      </View>
    </View>
    <SectionDivider />
    <TextLines />
    <TextLines />
  </View>
);

const grey = appColor.Hex.HexEEEEEE;
const { Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden", gap: Large, paddingTop: Large, backgroundColor: appColor.White },
  line: { height: 14, marginHorizontal: Large, borderRadius: 4, backgroundColor: grey },
  product: { flexDirection: "row", paddingLeft: Large },
  picture: { width: 70, height: 89, backgroundColor: grey },
  texts: { flex: 1, justifyContent: "space-between" },
});
