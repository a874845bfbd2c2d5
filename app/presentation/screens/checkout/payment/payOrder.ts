import { reloadOrCreateCart } from "../../../../data/cart/reloadOrCreateCart";
import { createPaymentData } from "../../../../data/checkout/createPaymentData";
import { fetchNextPaymentStep, type PaymentStep } from "../../../../data/checkout/fetchNextPaymentStep";
import { saveOrder } from "../../../../data/checkout/savedOrders";
import { sendRequest } from "../../../../data/sendRequest";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { OrderId } from "../../../../domain/payment/checkoutRecords";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import { getPaymentMethodDetails, isCardMethod } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { dispatch } from "../../../../gateway/dispatch";
import {
  openCheckoutFinalScreen,
  openOrdersAfterLostOrderNumber,
  openOrdersAfterUnknownOutcome,
  openPlacedOrderDetails,
} from "../../../../integrations/orderScreens";
import { showFoundOrder } from "../../../../integrations/resumeSavedOrder";
import { NavigationController } from "../../../../routing/NavigationController";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getCart } from "../../../../state/cart";
import { type OrderRequest, orderCart, setOrderProgress } from "../../../../state/checkout";
import { openPaymentPage, showPaymentPageError } from "../../../components/payment/openPaymentPage";
import { canEmbedProviderPage } from "../../../components/payment/ProviderPage";

type PayOrderOptions = Pick<OrderRequest, "address" | "storeCode" | "shownCart"> & {
  choice: PaymentChoice & { method: PaymentMethod };
  paymentGatewayKey?: string | null;
  orderDetails: PlacedOrder;
};

/**
 * Places the order and opens the next screen. Throws an error only if no order was placed. If something fails later,
 * opens the order instead, so that the shopper doesn't order again.
 */
export async function payOrder(options: PayOrderOptions): Promise<void> {
  const { address, storeCode, shownCart, choice, paymentGatewayKey, orderDetails } = options;
  const { method } = choice;
  const order = { ...orderDetails, cartId: CartHelper.cartId(), memberId: CustomerHelper.userId() };
  const result = await sendRequest(orderCart, {
    address,
    storeCode,
    shownCart,
    order,
    // Banks can have card methods of their own, such as "midtrans_creditcard_bca". Orders contain the general code.
    method: isCardMethod(method) ? PAYMENT_METHOD_CODE.CREDIT_CARD : method.code,
    createPaymentData: () => createPaymentData(choice, paymentGatewayKey),
  });
  // An earlier attempt had already placed this order.
  if (result.outcome === "placedBefore") return showFoundOrder(result.order);
  if (result.outcome === "unknown") {
    // The back end hasn't responded, so the order may exist. This state keeps the member's points in the cart.
    dispatch(setOrderProgress("outcomeUnknown"));
    await openOrdersAfterUnknownOutcome(order);
    // If the order exists, the back end has closed the cart. This request finds that out.
    dispatch(getCart());
    return;
  }
  // The order exists. Its number is missing if the response got lost.
  const { orderId } = result;
  if (orderId === undefined) await openOrdersAfterLostOrderNumber(order);
  else await openPaymentOrOrder({ ...order, orderId }, method);
  // Replace the cart only after the checkout has closed, because an open checkout would show the new cart.
  reloadOrCreateCart();
}

async function openPaymentOrOrder(order: PlacedOrder & { orderId: OrderId }, paymentMethod: PaymentMethod) {
  const isPaidLater = getPaymentMethodDetails(paymentMethod.code).paidVia === undefined;
  // The final screen of the checkout explains how to pay, for example by bank transfer.
  if (isPaidLater) return openCheckoutFinalScreen(order);

  const payableOrder = { ...order, paymentMethod: PaymentHelper.removeCardToken(paymentMethod) };
  const { url, isFinished } = await fetchNextPaymentStep(payableOrder).catch((): PaymentStep => ({}));
  // Some payments need no page, for example if the bank requires no confirmation.
  if (isFinished) return openCheckoutFinalScreen(order);
  if (url) {
    NavigationController.popToTop();
    // If the payment page opens outside the application, the shopper sees the order's screen only after returning, so
    // don't wait for it.
    if (!canEmbedProviderPage(paymentMethod.code)) void openPlacedOrderDetails(order);
    return openPaymentPage(url, payableOrder);
  }
  // The page's address couldn't be loaded. On the order's screen, the shopper can try again.
  saveOrder({ ...payableOrder, state: "open" });
  await openPlacedOrderDetails(order);
  showPaymentPageError();
}
