import { useEffect, useEffectEvent, useRef, useState } from "react";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { useAppSelector } from "../../../../data/store";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { OrderHelper } from "../../../../domain/order/OrderHelper";
import type { Order } from "../../../../domain/order/orderRecords";
import { PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import { AppsflyerGateway } from "../../../../integrations/AppsflyerGateway";
import { GTMGateway } from "../../../../integrations/GTMGateway";
import { GTMHelper } from "../../../../integrations/GTMHelper";
import { Event } from "../../../../integrations/gtmNames";
import { InsiderGateway } from "../../../../integrations/InsiderGateway";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { selectGetOrderGroupsStatus } from "../../../../state/customer";

export function useReportPurchase(order: Order | undefined, placedOrder: PlacedOrder): void {
  const statusGroups = useAppSelector(selectGetOrderGroupsStatus).data;
  const confirmedCount = statusGroups?.find(({ status }) => status === LABEL_ORDER.Konfirmasi)?.total_count;
  // Existing reports number the purchases like this: 0 for a member without orders, 2 after one order, 3 after two.
  // The state keeps the number, because the count will soon include this purchase.
  const [purchaseNumber] = useState(confirmedCount ? confirmedCount + 1 : 0);
  const isReported = useRef(false);
  const report = useEffectEvent((loadedOrder: Order) => reportPurchase(loadedOrder, placedOrder, purchaseNumber));
  useEffect(() => {
    if (!order || isReported.current) return;
    isReported.current = true;
    report(order);
  }, [order]);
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
