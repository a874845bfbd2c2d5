import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { Task } from "../flow";
import { CartRepository } from "./CartRepository";

let guestCart: Cart | undefined;

/** Reads the cart in hand and keeps it for the requests that address it by its id. */
export async function readCart(wait: Task["wait"]): Promise<Cart> {
  const isGuests = !CustomerHelper.isSignedIn();
  const cart = await wait(CartRepository.create().getCart());
  CartHelper.setQuoteId(String(cart.id));
  CartHelper.setCart(cart);
  if (isGuests) guestCart = cart;
  return cart;
}

/** The id of the cart that the shopper filled before signing in. It is given once: merged again, it would double. */
export function takeGuestCartId(): string | undefined {
  const cart = guestCart;
  guestCart = undefined;
  return cart?.id && cart.items.length > 0 ? String(cart.id) : undefined;
}
