import { useEffect, useEffectEvent, useState } from "react";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { claimPurchaseReport } from "../../../../data/checkout/claimPurchaseReport";
import { sendReadOnlyRequest } from "../../../../data/sendRequest";
import { useAppSelector } from "../../../../data/store";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { OrderHelper } from "../../../../domain/order/OrderHelper";
import type { Order } from "../../../../domain/order/orderRecords";
import { PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import { getPaymentState, isCanceledOrRefunded } from "../../../../domain/payment/paymentState";
import { AppsflyerGateway } from "../../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { GTMHelper } from "../../../../integrations/GTMHelper";
import { Event } from "../../../../integrations/gtmNames";
import { InsiderGateway } from "../../../../integrations/InsiderGateway";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getOrderById, selectGetOrderGroupsStatus } from "../../../../state/customer";
import { useOnScreenRemoved } from "../../../components/base/useOnScreenRemoved";

/**
 * Reports the purchase when the payment has been checked. If the shopper leaves the screen before that, reports it then.
 */
export function useReportPurchase(
  placedOrder: PlacedOrder,
  order: Order | undefined,
  isCheckingPayment: boolean,
): void {
  const statusGroups = useAppSelector(selectGetOrderGroupsStatus).data;
  const confirmedCount = statusGroups?.find(({ status }) => status === LABEL_ORDER.Konfirmasi)?.total_count;
  // Existing reports number the purchases like this: 0 for a member without orders, 2 after one order, 3 after two.
  // The state keeps the number, because the count will soon include this purchase.
  const [purchaseNumber] = useState(confirmedCount ? confirmedCount + 1 : 0);
  // If a link has opened an order from another device, its products are missing, and that device reports the purchase.
  const canReport = placedOrder.productList !== undefined;
  const report = useEffectEvent((loadedOrder: Order) => reportPurchaseOnce(loadedOrder, placedOrder, purchaseNumber));
  useEffect(() => {
    if (canReport && order && !isCheckingPayment) report(order);
  }, [canReport, order, isCheckingPayment]);
  useOnScreenRemoved(async () => {
    if (!canReport) return;
    const loadedOrder = order ?? (await fetchOrder(placedOrder));
    if (loadedOrder) reportPurchaseOnce(loadedOrder, placedOrder, purchaseNumber);
  });
}

const fetchOrder = ({ orderId = "", guestEmail }: PlacedOrder) =>
  sendReadOnlyRequest(getOrderById, orderId, guestEmail).catch(() => undefined);

function reportPurchaseOnce(order: Order, placedOrder: PlacedOrder, purchaseNumber: number): void {
  const wasCanceled = isCanceledOrRefunded(getPaymentState(order.status));
  const { orderId = "" } = placedOrder;
  if (!wasCanceled && claimPurchaseReport(orderId)) reportPurchase(order, placedOrder, purchaseNumber);
}

function reportPurchase(order: Order, placedOrder: PlacedOrder, purchaseNumber: number): void {
  const { productList, paymentMethodTitle: paymentTitle = "", storeName = "" } = placedOrder;
  const isClickAndCollect = placedOrder.checkoutType === PAYMENT_TYPE.CLICK_AND_COLLECT;
  const type = isClickAndCollect ? "Click and Collect" : "Delivery";
  const address = isClickAndCollect ? undefined : placedOrder.checkoutAddress;
  const cartItems = CartHelper.getProductInCartItemList(productList);
  const helper = new OrderHelper(order);
  InsiderGateway.sendPurchaseEvent(helper, { type, storeName, address });
  const params = GTMHelper.createPurchaseParams(helper, { cartItems, paymentTitle, isClickAndCollect });
  GTMGateway.sendEvent(Event.PURCHASE, params);
  AppsflyerGateway.sendPurchaseEvent(order, { itemCount: cartItems.length, paymentTitle, purchaseNumber });
  InsiderGateway.sendRevenueTracking(helper, productList);
}
