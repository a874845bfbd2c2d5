import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { ItemProductCartView } from "../../components/product/ItemProductCartView";

/** What is ordered, to unfold. */
export function CheckoutCartView({ cart }: { cart?: CartRecord }) {
  const [isOpen, setOpen] = useState(false);
  const lines = CartHelper.getProductInCartItemList(cart?.items);
  return (
    <View>
      <Touchable aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700">
          {getString("viewOrderDetail")}
        </TextPrimary>
        <View style={isOpen && styles.upwards}>
          <appImage.Icons.ChevronDownSVG />
        </View>
      </Touchable>
      {isOpen && lines.map((line) => <ItemProductCartView key={line.item_id} item={line} viewOnly checkoutOnly />)}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: appDimension.Spacing.Large,
  },
  upwards: { transform: [{ rotate: "180deg" }] },
});
