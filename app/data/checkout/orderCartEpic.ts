import { CartHelper } from "../../domain/cart/CartHelper";
import { amountToPay, cartMark } from "../../domain/payment/seenOrder";
import { rupiah } from "../../domain/rupiah";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { type CartOrder, orderCart } from "../../state/checkout";
import { getString } from "../../theme/getString";
import { CartRepository } from "../cart/CartRepository";
import { specialFlow } from "../flow";
import { PaymentManager } from "./PaymentManager";
import { placeOrderOnce } from "./placeOrderOnce";

/**
 * An order is the last entry in the queue of its cart: a checkout that is closed or opened meanwhile changes no address
 * or points under it.
 */
export const orderCartEpic = specialFlow(
  orderCart,
  async (order) => {
    const { address, guestEmail, method, paymentData } = order;
    const data = await paymentData();
    const manager = new PaymentManager(CartHelper.cartId(), address);
    await confirmSeen(manager, order);
    const placement = await placeOrderOnce(() => manager.placeOrder(method, data, guestEmail));
    if (placement.isCartClosed) CartHelper.resetCart();
    return [orderCart.success(placement)];
  },
  { queue: "cart" },
);

/** Prices and vouchers change, and so does a cart that is open in another window or on another phone. */
async function confirmSeen(manager: PaymentManager, { storeCode, seen }: CartOrder): Promise<void> {
  const [{ totals }, cart] = await Promise.all([
    manager.saveDelivery(storeCode),
    CartRepository.create().getCartTotals(),
  ]).catch((error: APIError) => Promise.reject(error.status === 404 ? { message: getString("cartClosed") } : error));
  const amount = amountToPay(totals);
  if (amount !== seen.amount || cartMark(cart) !== seen.goods) {
    throw { message: getString("orderChanged", { amount: rupiah(amount) }) };
  }
}
