import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import type { Task } from "../flow";
import { CartRepository } from "./CartRepository";

/** Reads the cart in hand and keeps it for the requests that address it by its id. */
export async function readCart(wait: Task["wait"]): Promise<Cart> {
  const cartId = CartHelper.cartId();
  const cart = await wait(CartRepository.create().getCart()).catch((error: APIError) => {
    // The back end may have closed it long ago.
    if (error.status === 404 && CartHelper.cartId() === cartId) CartHelper.resetCart();
    throw error;
  });
  CartHelper.setQuoteId(String(cart.id));
  CartHelper.setCart(cart);
  return cart;
}
