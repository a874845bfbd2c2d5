import { dispatch } from "../../gateway/dispatch";
import { createCart, getCart, resetCartTotal } from "../../state/cart";

/** Once the cart in hand has become an order. Should the new one not come, the old one must not show as full. */
export function beginNewCart(): void {
  for (const next of [getCart.reset, resetCartTotal, createCart]) dispatch(next());
}
