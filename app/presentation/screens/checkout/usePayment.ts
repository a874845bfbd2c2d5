/*
 * Turns a press of the pay button into a call of `payOrder`, built from the checkout state, the
 * payment choice and the guest's e-mail address. `pay` hands the work to `orderAlone`, and a
 * failure, be it a known problem or an error from the payment, ends in the same alert.
 */
import { useOngoingOrder, useOrderAlone } from "../../../data/checkout/ongoingOrder";
import { isCard } from "../../../domain/payment/methodTable";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { payOrder } from "./payOrder";
import { reportBeginning, reportPress } from "./payReports";
import type { CheckoutState } from "./useCheckout";
import type { PaymentState } from "./usePaymentChoice";

/** Pays for what stands on the screen, once, however often the button is pressed. */
export function usePayment(checkout: CheckoutState, choice: PaymentState, guestEmail?: string) {
  const orderAlone = useOrderAlone();
  const order = async (problem?: string) => {
    const { address, type, store, cartTotals } = checkout;
    const { method } = choice;
    // Comes before the checks, so that a press that leads to no payment is reported too.
    // `reportBeginning` runs only once an address and a method exist.
    reportPress(checkout, method);
    if (problem) throw { message: problem };
    // Ends without an alert, so a caller that wants the shopper to learn what is lacking must pass
    // it as `problem`.
    if (!address || !method) return;
    reportBeginning(checkout, method);
    await payOrder({
      address,
      choice: { ...choice, method },
      clientKey: PaymentHelper.getPaymentToken(choice.offers, method.code),
      order: {
        paymentMethod: PaymentHelper.withoutToken(method),
        paymentMethodTitle: method.title,
        total: checkout.amount,
        checkoutType: type,
        checkoutAddress: address,
        storeName: store?.name ?? "",
        guestEmail,
        productList: cartTotals?.items,
        refreshCard: isCard(method) && choice.card?.saveData,
      },
    });
  };
  return {
    /** Takes what still keeps the order from being placed. Who has left the page meanwhile hears of a failure too. */
    pay(problem?: string) {
      orderAlone(() => order(problem)).catch(({ message }: APIError) => DropDownHolder.showErrorAlert(message));
    },
    isBusy: useOngoingOrder(),
  };
}
