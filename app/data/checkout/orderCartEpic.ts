import { CartHelper } from "../../domain/cart/CartHelper";
import { orderCart } from "../../state/checkout";
import { specialFlow } from "../flow";
import { PaymentManager } from "./PaymentManager";
import { placeOrderOnce } from "./placeOrderOnce";

/**
 * An order is the last entry in the queue of its cart: a checkout that is closed or opened meanwhile changes no address
 * or points under it.
 */
export const orderCartEpic = specialFlow(
  orderCart,
  async ({ address, guestEmail, method, paymentData }) => {
    const data = await paymentData();
    const manager = new PaymentManager(CartHelper.cartId(), address);
    const placement = await placeOrderOnce(() => manager.placeOrder(method, data, guestEmail));
    if (placement.isCartClosed) CartHelper.resetCart();
    return [orderCart.success(placement)];
  },
  { queue: "cart" },
);
