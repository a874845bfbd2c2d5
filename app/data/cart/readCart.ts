import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { Task } from "../flow";
import { CartRepository } from "./CartRepository";

/** What a guest had in the cart when it was read last, and the id by which the guest has it. */
let guests: { cart: Cart; guestId: string } | undefined;
let hasGuestsItem = false;

/** What goes into a guest's cart counts before the cart is read again: that can fail. */
export function noteItem(): void {
  if (!CustomerHelper.isSignedIn()) hasGuestsItem = true;
}

/** Reads the cart in hand and keeps it for the requests that address it by its id. */
export async function readCart(wait: Task["wait"]): Promise<Cart> {
  const guestId = CustomerHelper.isSignedIn() ? undefined : CartHelper.guestCartId();
  const cart = await wait(CartRepository.create().getCart()).catch((error: APIError) => {
    // The device may keep the id of a cart that the back end has closed long ago.
    if (guestId && error.status === 404 && CartHelper.cartId() === guestId) CartHelper.resetCart();
    throw error;
  });
  CartHelper.setQuoteId(String(cart.id));
  CartHelper.setCart(cart);
  if (guestId) guests = { cart, guestId };
  return cart;
}

/**
 * The id of the cart that the shopper filled before signing in. It is given once: merged again, it would double. A cart
 * that has been ordered is given up, and its lines must not come back.
 */
export function takeGuestCartId(): string | undefined {
  const { cart, guestId } = guests ?? {};
  const isFilled = hasGuestsItem || Boolean(cart?.items.length);
  const isInHand = guestId === CartHelper.guestCartId();
  guests = undefined;
  hasGuestsItem = false;
  CartHelper.setGuestCartId("");
  return cart?.id && isFilled && isInHand ? String(cart.id) : undefined;
}
