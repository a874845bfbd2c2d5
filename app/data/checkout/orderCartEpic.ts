import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { amountToPay, cartMark, newsOf } from "../../domain/payment/seenOrder";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { inOneWindow } from "../../platform/inOneWindow";
import { type CartOrder, orderCart } from "../../state/checkout";
import { getProfile, selectCustomer } from "../../state/customer";
import { getString } from "../../theme/getString";
import { CartRepository } from "../cart/CartRepository";
import { specialFlow } from "../flow";
import { closeCart } from "./closeCart";
import { PaymentManager } from "./PaymentManager";
import { placeOrderOnce } from "./placeOrderOnce";
import { ORDERING, orderedHere } from "./untilNoOrder";

/**
 * An order is the last entry in the queue of its cart: a checkout that is closed or opened meanwhile changes no address
 * or points under it, in no window.
 */
export const orderCartEpic = specialFlow(
  orderCart,
  async (order, { read }) => {
    const { address, guestEmail, method, paymentData } = order;
    const data = await paymentData();
    const placement = await inOneWindow(ORDERING, async () => {
      if ((await order.staysOpen()) === false) throw CLOSED;
      const manager = new PaymentManager(CartHelper.cartId(), address);
      await confirmSeen(manager, order);
      orderedHere.add(order.cartId);
      const withdraw = order.keep();
      return placeOrderOnce(order, () => manager.placeOrder(method, data, guestEmail)).catch((error) => {
        withdraw();
        throw error;
      });
    });
    if (placement.isCartClosed) closeCart(order);
    // An order can have spent points.
    return [orderCart.success(placement), ...(read(selectCustomer).data ? [getProfile(true)] : [])];
  },
  { queue: "cart", isOrder: true },
);

const CLOSED = { message: getString("cartClosed") };

/**
 * Prices, stock and vouchers change, and so does a cart that is open in another window or on another phone. `amount` is
 * the sum that the shopper then knows.
 */
async function confirmSeen(manager: PaymentManager, { storeCode, seen, guestEmail }: CartOrder): Promise<void> {
  const reading = Promise.all([manager.saveDelivery(storeCode), CartRepository.create().getCartTotals()]);
  await reading.catch(() => {});
  // From then on the requests mean a member's cart, of which this guest has seen nothing.
  if (guestEmail && CustomerHelper.isSignedIn()) throw { message: getString("signedInMeanwhile") };
  const [{ totals }, cart] = await reading.catch((error: APIError) =>
    Promise.reject(error.status === 404 ? CLOSED : error),
  );
  const amount = amountToPay(totals);
  const isSoldOut = CartHelper.soldOutLines(cart.items).length > 0;
  if (isSoldOut || amount !== seen.amount || cartMark(cart) !== seen.goods) {
    throw { message: newsOf(cart, amount), amount };
  }
}
