import { useNavigation } from "@react-navigation/native";
import { canStillPayOnline, fetchNextPaymentStep, type PaymentStep } from "../../../data/checkout/fetchNextPaymentStep";
import { wasPaidRecently } from "../../../data/checkout/recentPayments";
import { deleteSavedOrder, findSavedOrderById, saveOrder } from "../../../data/checkout/savedOrders";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order } from "../../../domain/order/orderRecords";
import { openCheckoutFinalScreen } from "../../../integrations/orderScreens";
import type { PayableOrder } from "../../../routing/routeParams";
import type { OrderedCart } from "../../../state/checkout";
import { openPaymentPage, showPaymentPageError } from "./openPaymentPage";

/** Lets the shopper pay an order that was placed earlier, for example because the payment page couldn't be opened. */
export function useContinuePayment(order: Order) {
  const navigation = useNavigation();
  const { send, isBusy } = useSend(() => fetchStepUnlessPaid(toPayableOrder(order)), {
    isReadOnly: true,
    success({ url, isFinished }) {
      if (!navigation.isFocused()) return;
      const payableOrder = toPayableOrder(order);
      if (isFinished) return openCheckoutFinalScreen(payableOrder);
      if (!url) return showPaymentPageError();
      // Save the order again as the newest one, because links without an order number belong to the newest saved order.
      deleteSavedOrder(payableOrder);
      saveOrder({ ...payableOrder, state: "placed" });
      openPaymentPage(url, payableOrder);
    },
    error: showPaymentPageError,
  });
  return { continuePayment: () => send(), isBusy };
}

/** The order may have been paid since it was loaded, for example on another device. */
async function fetchStepUnlessPaid(order: PayableOrder): Promise<PaymentStep> {
  const isUnpaid = !wasPaidRecently(order.orderId) && (await canStillPayOnline(order));
  return isUnpaid ? fetchNextPaymentStep(order) : { isFinished: true };
}

/** Adds what the checkout has saved about the order, if it was placed on this device. */
function toPayableOrder(order: Order): PayableOrder & OrderedCart {
  const { entity_id: orderId, customer_id, customer_email, payment } = order;
  const isOwnOrder = CustomerHelper.isSignedIn() && Boolean(customer_id);
  return {
    memberId: CustomerHelper.userId(),
    ...findSavedOrderById(orderId),
    orderId,
    guestEmail: isOwnOrder ? undefined : customer_email,
    paymentMethod: { code: payment?.method ?? "", title: new OrderHelper(order).methodPayment },
  };
}
