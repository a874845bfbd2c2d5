import { useEffect, useState } from "react";
import { useIsOrderInProgress, useSingleOrder } from "../../../../data/checkout/orderProgress";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import { SessionListener } from "../../../../domain/member/SessionListener";
import { getCartFingerprint, getOrderChangeMessage } from "../../../../domain/payment/orderChanges";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import { isCardMethod } from "../../../../domain/payment/paymentMethodDetails";
import type { APIError } from "../../../../gateway/ResourceDescriptor";
import { network } from "../../../../platform/network";
import { getString } from "../../../../theme/getString";
import { DropDownHolder } from "../../../components/feedback/DropDownHolder";
import type { CheckoutState } from "../useCheckout";
import { reportPayTap, reportPurchaseStart } from "./paymentReports";
import { payOrder } from "./payOrder";
import type { PaymentChoiceState } from "./usePaymentChoice";

/** Pays for what stands on the screen, once, however often the button is pressed. */
export function usePayment(checkout: CheckoutState, choice: PaymentChoiceState, guestEmail?: string) {
  const runSingleOrder = useSingleOrder();
  const setExpectedTotal = useNewTotalAlert(checkout, choice);
  const order = async (problem?: string) => {
    const { address, type, store, cartTotals, amount } = checkout;
    const { method } = choice;
    reportPayTap(checkout, method);
    if (problem) throw { message: problem };
    if (!address || !method) return;
    if (await network.isOffline()) throw { message: getString("offlineOrder") };
    reportPurchaseStart(checkout, method);
    const isMember = CustomerHelper.isSignedIn();
    const { sessionId: session } = SessionListener.getInstance();
    const payment = payOrder({
      address,
      storeCode: store?.source_code,
      shownCart: { goods: getCartFingerprint(cartTotals), amount },
      choice: { ...choice, method },
      clientKey: PaymentHelper.getPaymentToken(choice.offers, method.code),
      order: {
        paymentMethod: PaymentHelper.removeCardToken(method),
        paymentMethodTitle: method.title,
        total: amount,
        checkoutType: type,
        checkoutAddress: address,
        storeName: store?.name ?? "",
        guestEmail,
        productList: cartTotals?.items,
        refreshCard: isCardMethod(method) && choice.card?.saveData,
      },
    });
    await payment.catch(async (error) => {
      // The session expired while the order was being placed. The shopper has already been told, and has a new cart.
      if (isMember && SessionListener.getInstance().sessionId !== session) return;
      showError(error);
      // The cart may not be what stands here, nor the way to pay that it is summed up for.
      checkout.reload();
      await checkout.reloadCart();
      choice.saveAgain();
      setExpectedTotal(error.amount ?? amount);
    });
  };
  return {
    /** Takes what still keeps the order from being placed. Who has left the page meanwhile hears of a failure too. */
    pay(problem?: string) {
      DropDownHolder.closeError();
      runSingleOrder(() => order(problem)).catch(showError);
    },
    isBusy: useIsOrderInProgress(),
  };
}

/**
 * Whatever a press was refused for: when the sum that is read anew is another one, the next press must not just take it. It
 * is known once the way to pay has been saved again, too: the sum can depend on it.
 */
function useNewTotalAlert(checkout: CheckoutState, choice: PaymentChoiceState) {
  const { amount, cartTotals, calculatedTotals } = checkout;
  const [expected, setExpected] = useState<number>();
  const isKnown = !checkout.isBusy && !checkout.isLoadingCart && !choice.isBusy && !checkout.error;
  useEffect(() => {
    if (expected === undefined || !isKnown) return;
    setExpected(undefined);
    // Without a way to deliver there is no sum either.
    if (!calculatedTotals || amount === expected) return;
    // Behind the words of the refusal it would come too late.
    DropDownHolder.closeError();
    showError({ message: getOrderChangeMessage(cartTotals ?? {}, amount) });
  }, [expected, isKnown, amount, cartTotals, calculatedTotals]);
  return setExpected;
}

/** It can name a new sum, which must be read before the next press. */
const ERROR_DURATION_MS = 8000;

const showError = ({ message }: Pick<APIError, "message">) =>
  DropDownHolder.showErrorAlert(message, undefined, ERROR_DURATION_MS);
