import { PaymentManager } from "../../../data/checkout/PaymentManager";
import { useSend } from "../../../data/useSend";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { isCard } from "../../../domain/payment/methodTable";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { payOrder } from "./payOrder";
import { reportBeginning, reportPress } from "./payReports";
import type { CheckoutState } from "./useCheckout";
import type { PaymentState } from "./usePaymentChoice";

/** Pays for what stands on the screen, once, however often the button is pressed. */
export function usePayment(checkout: CheckoutState, choice: PaymentState, guestEmail?: string) {
  /** Takes what still keeps the order from being placed. */
  const pay = async (problem?: string) => {
    const { address, type, store, cartTotals } = checkout;
    const { method } = choice;
    reportPress(checkout, method);
    if (problem) throw { message: problem };
    if (!address || !method) return;
    reportBeginning(checkout, method);
    await payOrder({
      manager: new PaymentManager(CartHelper.cartId(), address),
      choice: { ...choice, method },
      clientKey: PaymentHelper.getPaymentToken(choice.offers, method.code),
      order: {
        paymentMethod: PaymentHelper.withoutToken(method),
        paymentMethodTitle: method.title,
        checkoutType: type,
        checkoutAddress: address,
        storeName: store?.name ?? "",
        guestEmail,
        productList: cartTotals?.items,
        refreshCard: isCard(method) && choice.card?.saveData,
      },
    });
  };
  const { send, isBusy } = useSend<[problem?: string], void>(pay, {
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return { pay: send, isBusy };
}
