import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ButtonOrderDetail } from "../../components/order/ButtonOrderDetail";
import { DetailRow, DetailSection, RowDivider, SectionDivider } from "../../components/order/OrderParts";
import { PlatformFeeRow } from "../../components/order/PlatformFeeRow";
import { OrderProductRow } from "../../components/product/OrderProductRow";
import { useOpenProduct } from "../../components/product/useOpenProduct";
import { getRefundRows, type RefundRow } from "./refundRows";

/** Shows a refund, which can cover a part of an order. */
export function OrderDetailRefundScreen({ route }: ScreenProps<"OrderDetailRefund">) {
  const { itemCard: refund } = route.params;
  const summary = OrderHelper.orderRefund(refund);
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
      <DetailSection>
        <DetailRow label={getString("tanggalPembelian")} value={summary.dateTime} />
        <RowDivider />
        <DetailRow label={getString("nomorPesanan")} value={summary.incrementId} />
      </DetailSection>
      <SectionDivider />
      <DetailSection title={getString("returnedProduct")}>
        {getRefundRows(refund).map((row, index) => (
          <RefundedProduct key={String(index)} row={row} />
        ))}
      </DetailSection>
      <SectionDivider />
      <DetailSection title={getString("informasiPembayaran")}>
        <DetailRow label={getString("refundVia")} value={summary.bankTitle} />
        <DetailRow label={getString("priceItemReturned")} value={summary.subTotal} />
        <DetailRow label={getString("shippingCostsRefund")} value={summary.shipAmount} />
        {/* Some discounts already have a minus sign, so remove it before adding one. */}
        <DetailRow label={getString("promoUsed")} value={`-${summary.discount.replace("-", "")}`} />
        <PlatformFeeRow fee={summary} />
        <RowDivider />
        <DetailRow
          label={getString("grandTotalRefund")}
          value={summary.grandTotal}
          weight="700"
          color={appColor.Hex.HexE1001E}
        />
      </DetailSection>
      <View style={styles.action}>
        <ButtonOrderDetail title={getString("tanyaKami").toUpperCase()} onPress={YMChatGateway.showFreshchat} />
      </View>
    </ScrollView>
  );
}

function RefundedProduct({ row: { product, price, quantity, productPageId } }: { row: RefundRow }) {
  const { open } = useOpenProduct();
  return (
    <OrderProductRow
      product={product}
      extra={`${quantity} ${getString("product")}`}
      onPress={() => open(productPageId)}
    >
      <TextPrimary fontWeight="700" color={appColor.Hex.HexE1001E}>
        {price}
      </TextPrimary>
    </OrderProductRow>
  );
}

const { Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  action: { paddingTop: LargeXX, paddingHorizontal: Large },
});
