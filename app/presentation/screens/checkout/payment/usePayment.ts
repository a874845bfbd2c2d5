import { useEffect, useState } from "react";
import { useIsOrderInProgress, useRunSingleOrder } from "../../../../data/checkout/orderProgress";
import { isNameRejected } from "../../../../domain/member/address";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { SessionListener } from "../../../../domain/member/SessionListener";
import { getCartFingerprint, getOrderChangeMessage } from "../../../../domain/payment/orderChanges";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import { isCardMethod } from "../../../../domain/payment/paymentMethodDetails";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import type { APIError } from "../../../../gateway/ResourceDescriptor";
import { network } from "../../../../platform/network";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getString } from "../../../../theme/getString";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import { useIsCartChanging } from "../cartUpdates";
import type { CheckoutState } from "../useCheckout";
import { useReloadAfterReturn } from "../useReloadAfterReturn";
import { getPaymentDetailsError } from "./choiceRules";
import { reportPayButtonTap, reportPurchaseToFacebook } from "./paymentReports";
import { payOrder } from "./payOrder";
import type { PaymentChoiceState } from "./usePaymentChoice";

/** Orders exactly what the checkout shows, and only once even if the shopper taps the pay button several times. */
export function usePayment(checkout: CheckoutState, choice: PaymentChoiceState, guestEmail?: string) {
  const runSingleOrder = useRunSingleOrder();
  const alertIfTotalDiffersFrom = useNewTotalAlert(checkout, choice);

  const placeOrder = async () => {
    const { address, store, cart, amount } = checkout;
    const { method } = choice;
    reportPayButtonTap(checkout, method);
    const detailsError = getPaymentDetailsError(choice);
    if (detailsError) throw { message: detailsError };
    if (!address || !method) return;
    if (await network.isOffline()) throw { message: getString("offlineOrder") };
    // The shopper accepts the total that the button shows, so an alert about it would only disturb the order.
    alertIfTotalDiffersFrom(undefined);

    reportPurchaseToFacebook(checkout, method);
    const wasMember = CustomerHelper.isSignedIn();
    const { sessionId } = SessionListener.getInstance();
    const payment = payOrder({
      address,
      storeCode: store?.source_code,
      shownCart: { fingerprint: getCartFingerprint(cart), amount, hasPoints: checkout.arePointsInTotal },
      choice: { ...choice, method },
      paymentGatewayKey: PaymentHelper.getPaymentToken(choice.methodRecords, method.code),
      orderDetails: {
        ...toPlacedOrder(checkout, method),
        guestEmail,
        refreshCard: isCardMethod(method) && choice.card?.saveData,
      },
    });
    await payment.catch(async (error) => {
      const hasSessionExpired = wasMember && SessionListener.getInstance().sessionId !== sessionId;
      // The shopper has already seen a message about the expired session and has a new cart, so don't show this error.
      if (hasSessionExpired) return;
      showError(error);
      if (error.mustChangeCart) NavigationController.navigate(Routes.Cart);
      if (isNameRejected(error)) checkout.rejectName();
      // The cart or its saved payment method may differ from what the checkout shows, so refresh both.
      checkout.recalculateTotal();
      await checkout.reloadCart();
      choice.saveMethodAgain();
      const totalInErrorMessage = error.amount;
      // The cart shows its total itself, and the alert would replace the reason.
      if (!error.mustChangeCart) alertIfTotalDiffersFrom(totalInErrorMessage ?? amount);
    });
  };

  return {
    pay() {
      DropDownHolder.closeError();
      runSingleOrder(placeOrder).catch(showError);
    },
    isBusy: useIsOrderInProgress(),
  };
}

const toPlacedOrder = ({ address, type, store, cart, amount }: CheckoutState, method: PaymentMethod): PlacedOrder => ({
  paymentMethod: PaymentHelper.removeCardToken(method),
  paymentMethodTitle: method.title,
  total: amount,
  checkoutType: type,
  checkoutAddress: address,
  storeName: store?.name ?? "",
  pickupTime: store?.description,
  productList: cart?.items,
});

/**
 * After the shopper has returned to the application, an alert shows a different total. The returned function does the same
 * after a failed order, and takes the order's total.
 */
function useNewTotalAlert(checkout: CheckoutState, choice: PaymentChoiceState) {
  const { amount, cart, calculatedTotals, address } = checkout;
  const [seenTotal, setSeenTotal] = useState<number>();
  const isTotalCurrent = !checkout.isBusy && !checkout.isLoadingCart && !choice.isBusy && !checkout.totalError;
  // Without an address, the total lacks the delivery. If the order can't be delivered, there are no calculated totals.
  const isTotalFinal = address !== undefined && calculatedTotals !== undefined;
  // The shopper expects another total after adding a voucher or choosing to pay with points. This effect comes before
  // `useReloadAfterReturn`, because going back from the address list also updates the choices.
  const isCartChanging = useIsCartChanging();
  // biome-ignore lint/correctness/useExhaustiveDependencies: both values change when the shopper changes the order.
  useEffect(() => setSeenTotal(undefined), [checkout.choices, isCartChanging]);
  useReloadAfterReturn(() => {
    if (isTotalCurrent && isTotalFinal) setSeenTotal(amount);
  });
  useEffect(() => {
    if (seenTotal === undefined || !isTotalCurrent) return;
    setSeenTotal(undefined);
    if (!isTotalFinal || amount === seenTotal) return;
    // Close the alert about the failed order, because the new alert would wait for it.
    DropDownHolder.closeError();
    showError({ message: getOrderChangeMessage(cart ?? {}, amount) });
  }, [seenTotal, isTotalCurrent, isTotalFinal, amount, cart]);
  return setSeenTotal;
}

/** Longer than usual, because the message may contain a new total that the shopper must read before paying. */
const ERROR_DURATION_MS = 8000;

const showError = ({ message }: Pick<APIError, "message">) =>
  DropDownHolder.showErrorAlert(message, undefined, ERROR_DURATION_MS);
