import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { productHelper } from "../../../domain/catalog/ProductHelper";
import { selectGetCartTotals } from "../../../state/cart";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Card } from "./Card";

export function OrderedItems() {
  const totals = useAppSelector((state) => selectGetCartTotals(state).data);
  const lines = CartHelper.getProductInCartItemList(totals?.items ?? []);
  return (
    <Card title={getString("product")}>
      {lines.map((line) => {
        const quantity = `${line.qty ?? 1}x`;
        return (
          <View key={String(line.item_id)} style={styles.line}>
            <ImageRenderer source={productHelper(line).imageUrl} style={styles.picture} resizeMode="cover" />
            <TextPrimary numberOfLines={2} style={styles.name}>
              {line.name}
            </TextPrimary>
            <TextPrimary fontWeight="600">{quantity}</TextPrimary>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  picture: { width: 45, height: 60, borderRadius: 4 },
  name: { flex: 1 },
});
