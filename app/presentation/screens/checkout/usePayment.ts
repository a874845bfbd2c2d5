import { PaymentManager } from "../../../data/checkout/PaymentManager";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import { selectGetCartTotals } from "../../../state/cart";
import { selectGetPaymentMethods } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { payOrder } from "./payOrder";
import type { CheckoutState } from "./useCheckout";
import type { PaymentState } from "./usePaymentChoice";

/** Pays for what stands on the screen, once, however often the button is pressed. */
export function usePayment(checkout: CheckoutState, choice: PaymentState, guestEmail?: string) {
  const cartTotals = useAppSelector((state) => selectGetCartTotals(state).data);
  const offers = useAppSelector((state) => selectGetPaymentMethods(state).data);

  const pay = async () => {
    const { address, type } = checkout;
    const { method } = choice;
    if (!address || !method) return;
    await payOrder({
      manager: new PaymentManager(CartHelper.cartId(), address),
      choice: { ...choice, method },
      clientKey: PaymentHelper.getPaymentToken(offers, method.code),
      order: {
        paymentMethod: PaymentHelper.withoutToken(method),
        paymentMethodTitle: method.title,
        checkoutType: type,
        checkoutAddress: address,
        guestEmail,
        productList: cartTotals?.items,
      },
    });
  };
  const { send, isBusy } = useSend(pay, { error: ({ message }) => DropDownHolder.showErrorAlert(message) });
  return { pay: send, isBusy };
}
