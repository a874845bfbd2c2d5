import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { appEvents } from "../../platform/appEvents";
import { selectGetCart } from "../../state/cart";
import { selectOrderProgress } from "../../state/checkout";
import { isCartOwnerUnknown } from "../../state/customer";
import { getString } from "../../theme/getString";
import { clearCheckoutChoices } from "../checkoutChoices";
import type { EpicTask } from "../createEpic";
import { CartRepository } from "./CartRepository";

/**
 * Loads the current cart and remembers its id for other requests. If the cart was ordered in another browser tab or on
 * another device, the shopper sees a message, and the checkout choices are deleted.
 */
export async function loadCart({ unlessCancelled, readState }: EpicTask): Promise<Cart> {
  const cart = await unlessCancelled(CartRepository.create().getCart()).catch((error: APIError) => {
    const isExpected = readState(selectOrderProgress).data === "ongoing" || readState(isCartOwnerUnknown);
    const wasFilled = Boolean(readState(selectGetCart).data?.items.length);
    if (error.status === 404 && wasFilled && !isExpected) {
      clearCheckoutChoices();
      appEvents.emit("failure", getString("cartClosed"));
    }
    throw error;
  });
  const isAnother = !["", String(cart.id)].includes(CartHelper.quoteId());
  // A member's choices also apply to a new cart, because the checkout may be open.
  if (isAnother && !CustomerHelper.isSignedIn()) clearCheckoutChoices();
  CartHelper.setQuoteId(String(cart.id));
  CartHelper.setCart(cart);
  return cart;
}
