/*
 * Renders one order as three blocks: date and number, the products with a reason, and the payment
 * amounts. The order comes from the route params and isn't fetched here. `getOrderItemRows`
 * supplies the product rows, and `OrderHelper` the date, the payment method and the amounts. Two
 * buttons end the page: buying again needs a signed-in shopper, while the chat button has no
 * condition.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { getOrderItemRows } from "../../../domain/order/orderItems";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { useSignedIn } from "../../components/base/useSignedIn";
import { ButtonOrderDetail } from "../../components/order/ButtonOrderDetail";
import { DetailRow, DetailSection, RowDivider, SectionDivider } from "../../components/order/OrderParts";
import { ProductItemOrder } from "../../components/order/ProductItemOrder";
import { useBuyAgain } from "../../components/order/useBuyAgain";

/** Shows an order that was returned and refunded as a whole. */
export function OrderRefundDetailScreen({ route }: ScreenProps<"OrderRefundDetail">) {
  const { itemCard: order } = route.params;
  // Call the hook even for guests, who don't get the button, because React needs the same hooks in
  // the same order at every render.
  const { buyAgain, isBusy } = useBuyAgain(order);
  const isSignedIn = useSignedIn();
  // The empty dependency list sends the event once per mount, and not again when `isBusy` or the
  // sign-in state changes.
  useEffect(() => GTMGateway.sendScreenViewEvent("OrderRefundDetailScreen"), []);
  const helper = new OrderHelper(order);
  // The minus sign of the discount is added here, so `helper.discount` has to come without one.
  // The product rows use `item_id` as key, so it has to be unique within the order.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
      <DetailSection>
        <DetailRow label={getString("tanggalPembelian")} value={helper.dateTime} />
        <RowDivider />
        <DetailRow label={getString("nomorPesanan")} value={order.increment_id ?? ""} />
      </DetailSection>
      <SectionDivider />
      <DetailSection title={getString("returnedProduct")}>
        {getOrderItemRows(order).map((row) => (
          <ProductItemOrder key={row.item.item_id} row={row} />
        ))}
        <RowDivider />
        <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="700">
          {getString("reasonTitle")}
        </TextPrimary>
        {/* The text is always the same, because orders don't contain the reason. */}
        <TextPrimary fontSize={appDimension.Font.SmallX}>{getString("wrongSize")}</TextPrimary>
      </DetailSection>
      <SectionDivider />
      <DetailSection title={getString("titleReturnInformation")}>
        <DetailRow label={getString("paymentMethodVia")} value={helper.methodPayment} />
        <DetailRow label={getString("subTotal")} value={helper.subtotal} />
        <DetailRow label={getString("shippingCosts")} value={helper.shipAmount} />
        <DetailRow label={getString("diskonAmount")} value={`-${helper.discount}`} />
        <RowDivider />
        <DetailRow label={getString("total")} value={helper.grand_total} weight="700" color={appColor.Hex.HexE1001E} />
      </DetailSection>
      <View style={styles.actions}>
        {isSignedIn && (
          <ButtonOrderDetail
            title={getString("beliLagi").toUpperCase()}
            isBlack
            isBusy={isBusy}
            ignoresStrayTaps
            onPress={buyAgain}
          />
        )}
        <ButtonOrderDetail title={getString("tanyaKami").toUpperCase()} onPress={YMChatGateway.showFreshchat} />
      </View>
    </ScrollView>
  );
}

/**
 * Keep this above `styles`: `StyleSheet.create` reads both values while the module loads, and a
 * `const` can't be read before its declaration has run.
 */
const { Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  actions: { paddingTop: LargeXX, paddingHorizontal: Large },
});
