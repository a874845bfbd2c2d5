import type { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { dispatch } from "../../gateway/dispatch";
import { setHasSavedItems } from "../../state/cart";

/** What the shopper had in the cart as a guest. Empty once the member's cart has been loaded after the merge. */
let guestItems: CartItem[] = [];

export function rememberGuestItems(): void {
  // After an order, `cart()` still returns the ordered cart, but the id is empty.
  const hasCart = CartHelper.quoteId() !== "";
  guestItems = (hasCart && CartHelper.cart()?.items) || [];
}

/** After a sign-in, the cart can also contain items that the member had saved earlier. */
export function detectSavedItems({ items }: Cart): void {
  if (CartHelper.isGuestCartUnmerged()) return;
  const hasMoreThanGuest = ({ sku, qty }: CartItem) => qty > getQuantity(guestItems, sku);
  if (guestItems.length > 0 && items.some(hasMoreThanGuest)) dispatch(setHasSavedItems(true));
  guestItems = [];
}

export const getQuantity = (items: CartItem[], sku: string): number =>
  items.reduce((sum, item) => sum + (item.sku === sku ? item.qty : 0), 0);
