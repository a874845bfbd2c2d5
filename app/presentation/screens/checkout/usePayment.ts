import { Routes } from "../../../config/Routes";
import { PaymentManager } from "../../../data/checkout/PaymentManager";
import { placeOrderOnce } from "../../../data/checkout/placeOrderOnce";
import { useAppDispatch } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { NavigationController } from "../../../gateway/NavigationController";
import { createCart } from "../../../state/cart";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import type { CheckoutState } from "./useCheckout";
import type { PaymentState } from "./usePaymentChoice";

/** Places the order, once. From then on the cart is given up, and the way leads to the order and never back here. */
export function usePayment({ address }: CheckoutState, { method }: PaymentState, guestEmail?: string) {
  const dispatch = useAppDispatch();
  const { send, isBusy } = useSend(
    async () => {
      if (!address || !method) throw { message: "" };
      return placeOrderOnce(new PaymentManager(CartHelper.cartId(), address), method, guestEmail);
    },
    {
      success({ orderId }) {
        CartHelper.resetCart();
        dispatch(createCart());
        if (orderId === undefined) {
          NavigationController.replace(CustomerHelper.isSignedIn() ? Routes.OrderListing : Routes.TrackOrders);
          return;
        }
        NavigationController.replace(Routes.CheckoutFinal, {
          orderId,
          guestEmail,
          paymentMethod: method,
          paymentMethodTitle: method?.title,
        });
      },
      error: ({ message }) => DropDownHolder.showErrorAlert(message),
    },
  );
  return { pay: send, isBusy };
}
