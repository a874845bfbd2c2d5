import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { ItemProductCartView } from "../../components/product/ItemProductCartView";
import { FoldingHead } from "./FoldingHead";

/** What is ordered, to unfold. */
export function CheckoutCartView({ cart }: { cart?: CartRecord }) {
  const [isOpen, setOpen] = useState(false);
  const lines = CartHelper.getProductInCartItemList(cart?.items);
  return (
    <View>
      <View style={styles.head}>
        <FoldingHead title={getString("viewOrderDetail")} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      </View>
      {isOpen && lines.map((line) => <ItemProductCartView key={line.item_id} item={line} viewOnly checkoutOnly />)}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: appDimension.Spacing.Large },
});
