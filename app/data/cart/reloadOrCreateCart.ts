import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { createCart, getCart, getCartTotals, resetCartTotal } from "../../state/cart";

/** After the end of a cart: shows the one that is in hand by now, or a new one. Should it not come, none shows as full. */
export function reloadOrCreateCart(): void {
  const requests = CartHelper.hasCart() ? [getCart(), getCartTotals()] : [createCart()];
  for (const request of [getCart.reset(), resetCartTotal(), ...requests]) dispatch(request);
}
