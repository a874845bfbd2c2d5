import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { GAScreenNameScreenView } from "../../../config/analyticsConstants";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { OrderUtils } from "../../../domain/order/OrderUtils";
import { getOrderSections, type OrderSection } from "../../../domain/order/orderItems";
import type { Order, Shipment } from "../../../domain/order/orderRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ErrorView } from "../../components/feedback/ErrorView";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";
import { ButtonOrderDetail } from "../../components/order/ButtonOrderDetail";
import { HigherTotalNotice } from "../../components/order/HigherTotalNotice";
import { DetailRow, DetailSection, RowDivider, SectionDivider } from "../../components/order/OrderParts";
import { ProductItemOrder } from "../../components/order/ProductItemOrder";
import { useOrderFromRoute } from "../../components/order/useOrderFromRoute";
import { useRedirectGuestsToOrderSearch } from "../../components/order/useRedirectGuestsToOrderSearch";
import { OrderActions } from "./OrderActions";
import { OrderDetailPlaceholder } from "./OrderDetailPlaceholder";
import { PaymentInfo } from "./PaymentInfo";
import { ReviewAction } from "./ReviewAction";
import { ShippingInfo } from "./ShippingInfo";
import { type ProductReviews, useProductReviews } from "./useProductReviews";

export function OrderDetailScreen({ route }: ScreenProps<"OrderDetail">) {
  const { activeStatus, expectedTotal, hasOpenedAfterPayment = false } = route.params;
  useEffect(() => GTMGateway.sendV2ScreenViewEvent(GAScreenNameScreenView.OrderDetailScreen), []);
  const { order, isCheckingPayment, hasFailed, isGuestEmailMissing, reload, reloadAfterChange } = useOrderFromRoute(
    route.params,
  );
  const reviews = useProductReviews(reload);
  useRedirectGuestsToOrderSearch(isGuestEmailMissing);
  // After a payment, this screen opens by itself. Ignore taps that were meant for the previous screen.
  useIgnoreEarlyTaps(hasOpenedAfterPayment);

  if (hasFailed) return <ErrorView onRetry={reload} />;
  if (!order) return <OrderDetailPlaceholder />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
      <Summary order={order} isCheckingPayment={isCheckingPayment} expectedTotal={expectedTotal} />
      <SectionDivider />
      {getOrderSections(order).map((section, index) => (
        // Use the index as key, because two shipments can contain the same products.
        <Section key={String(index)} section={section} order={order} reviews={reviews} />
      ))}
      <PaymentInfo order={order} />
      <SectionDivider />
      <ShippingInfo order={order} />
      <OrderActions
        order={order}
        isCheckingPayment={isCheckingPayment}
        activeStatus={activeStatus}
        onChanged={reloadAfterChange}
      />
    </ScrollView>
  );
}

type SummaryProps = { order: Order; isCheckingPayment: boolean; expectedTotal?: number };

const Summary = ({ order, isCheckingPayment, expectedTotal }: SummaryProps) => (
  <DetailSection>
    <HigherTotalNotice order={order} expectedTotal={expectedTotal} />
    <DetailRow
      label={getString("orderStatus")}
      value={
        <TextPrimary
          fontSize={appDimension.Font.MediumX}
          fontWeight="600"
          color={OrderUtils.getOrderDetailStatusColor(order.status)}
          style={styles.status}
        >
          {isCheckingPayment ? getString("checkingPayment") : order.extension_attributes?.order_status_label}
        </TextPrimary>
      }
    />
    <RowDivider />
    <DetailRow label={getString("tanggalPembelian")} value={new OrderHelper(order).dateTime} />
    <RowDivider />
    <DetailRow label={getString("nomorPesanan")} value={order.increment_id ?? ""} />
  </DetailSection>
);

type SectionProps = { section: OrderSection; order: Order; reviews: ProductReviews };

function Section({ section: { title, rows, shipmentSummary, isUnsent }, order, reviews }: SectionProps) {
  return (
    <>
      <DetailSection style={shipmentSummary && styles.shipment}>
        <Heading fontSize={appDimension.Font.Medium} fontWeight="700">
          {title}
        </Heading>
        {rows.map((row, index) => (
          <View key={row.item.item_id} style={[styles.row, index < rows.length - 1 && styles.divided]}>
            <ProductItemOrder row={row} />
            {!isUnsent && <ReviewAction order={order} item={row.item} reviews={reviews} />}
          </View>
        ))}
        {shipmentSummary && <DetailRow label={shipmentSummary.countLabel} value={shipmentSummary.total} weight="700" />}
        {shipmentSummary && (
          <ButtonOrderDetail
            title={getString("searchOrderId")}
            isBlack
            onPress={() => openShipment(order, shipmentSummary.shipment)}
          />
        )}
      </DetailSection>
      <SectionDivider />
    </>
  );
}

const openShipment = (order: Order, shipment: Shipment) =>
  NavigationController.navigate(Routes.ShipmentStatus, { itemCard: order, shipments: shipment });

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  // No bottom padding, because ButtonOrderDetail already has a bottom margin.
  shipment: { paddingBottom: 0 },
  status: { flexShrink: 1, textAlign: "right" },
  row: { paddingVertical: appDimension.Spacing.Medium },
  divided: { borderBottomWidth: 1, borderBottomColor: appColor.Hex.HexE5E5E5 },
});
