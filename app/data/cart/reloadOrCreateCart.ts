import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { createCart, getCart, getCartTotals, resetCartTotal } from "../../state/cart";

/** Called when a cart is gone. The state is reset first, so that the old cart isn't shown if the requests fail. */
export function reloadOrCreateCart(): void {
  const requests = CartHelper.hasCart() ? [getCart(), getCartTotals()] : [createCart()];
  dispatch(getCart.reset());
  dispatch(resetCartTotal());
  for (const request of requests) dispatch(request);
}
