import { ask } from "../../../../data/ask";
import { renewCart } from "../../../../data/cart/renewCart";
import type { KeptOrder } from "../../../../data/checkout/keptOrders";
import { newestOrder } from "../../../../data/checkout/newestOrder";
import { type NextStep, nextStep } from "../../../../data/checkout/nextStep";
import { paymentDataOf } from "../../../../data/checkout/paymentData";
import { CartHelper } from "../../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { OrderId } from "../../../../domain/payment/checkoutRecords";
import { isCard, methodRow } from "../../../../domain/payment/methodTable";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { dispatch } from "../../../../gateway/dispatch";
import { forgetCheckout, keepCheckout, withdrawCheckout } from "../../../../integrations/checkoutRecord";
import { openOrder, showOrders, showResult } from "../../../../integrations/endPayment";
import { findLostOrder } from "../../../../integrations/lostOrder";
import { links } from "../../../../platform/links";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getCart } from "../../../../state/cart";
import { type CartOrder, orderCart, setOrdering } from "../../../../state/checkout";
import { getString } from "../../../../theme/getString";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { canShowProviderPage } from "../../../components/payment/ProviderPage";

type Purchase = Pick<CartOrder, "address" | "storeCode" | "seen"> & {
  choice: PaymentChoice & { method: PaymentMethod };
  /** The shop's key at the payment gateway. */
  clientKey?: string | null;
  /** All that the order's pages and the purchase reports need: afterwards the cart is gone. */
  order: PlacedOrder;
};

/**
 * The one road from the press to the order, for all ways to pay. It rejects only as long as there is no order. From then
 * on the cart is given up, and whatever fails leads to the order, never back to a button that orders again.
 */
export async function payOrder({ choice, clientKey, order: placed, ...wanted }: Purchase): Promise<void> {
  const { method } = choice;
  const order: KeptOrder = { ...placed, cartId: CartHelper.cartId(), memberId: CustomerHelper.userId() };
  const { cartId, memberId, guestEmail } = order;
  const { isCartClosed, ...placement } = await ask(orderCart, {
    ...wanted,
    cartId,
    memberId,
    guestEmail,
    method: isCard(method) ? PAYMENT_METHOD_CODE.CREDIT_CARD : method.code,
    paymentData: () => paymentDataOf(choice, clientKey),
    staysOpen: () => findLostOrder(order),
    // Without an answer the next press or start has to find out what became of it.
    keep() {
      const kept = keepCheckout(order);
      return () => withdrawCheckout(kept);
    },
  });

  const orderId = placement.orderId ?? (isCartClosed ? await newestOrder(order) : undefined);
  let wallet: string | undefined;
  if (orderId !== undefined) wallet = await leaveCheckout({ ...order, orderId }, method);
  else {
    if (!isCartClosed) dispatch(setOrdering("unanswered"));
    await showOrders(order, isCartClosed);
  }
  // Only now: a checkout that is still open would work out the new cart.
  if (isCartClosed) renewCart();
  else dispatch(getCart());
  if (wallet) void links.leaveToPay(wallet, methodRow(method.code).wallets).catch(reportNoWay);
}

/** Opens the page on which the order is paid, or the order itself. Gives the address when the wallet is outside. */
async function leaveCheckout(
  order: KeptOrder & { orderId: OrderId },
  method: PaymentMethod,
): Promise<string | undefined> {
  const { paidOn } = methodRow(method.code);
  keepCheckout(order);
  if (!paidOn) {
    showResult(order);
    return;
  }
  const step = await nextStep(method.code, order.orderId, order.guestEmail).catch((): NextStep => ({}));
  const { address, isDone } = step;
  if (address && paidOn === "page" && canShowProviderPage(address)) {
    const paymentMethod = PaymentHelper.withoutToken(method);
    NavigationController.popToTop();
    NavigationController.navigate(Routes.CheckoutWeb, { ...order, paymentMethod, redirectUrl: address });
    return undefined;
  }
  if (address) {
    // Who comes back by hand finds the order. The way to the wallet doesn't wait for it.
    NavigationController.popToTop();
    void openOrder(order);
    return address;
  }
  forgetCheckout(order);
  if (isDone) showResult(order);
  else {
    await openOrder(order);
    reportNoWay();
  }
  return undefined;
}

const reportNoWay = () => DropDownHolder.showErrorAlert(getString("paymentPageNotOpened"));
