import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { createCart, getCart, getCartTotals, resetCartTotal } from "../../state/cart";

/**
 * Called when the shopper no longer has the old cart. Removes that cart from the state first, because the requests can
 * fail.
 */
export function reloadOrCreateCart(): void {
  const requests = CartHelper.hasCart() ? [getCart(), getCartTotals()] : [createCart()];
  dispatch(getCart.reset());
  dispatch(resetCartTotal());
  for (const request of requests) dispatch(request);
}
