import type { Cart } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { appEvents } from "../../platform/appEvents";
import { selectGetCart } from "../../state/cart";
import { isOrderInProgress } from "../../state/checkout";
import { isFirstProfileLoading } from "../../state/customer";
import { getString } from "../../theme/getString";
import { clearCheckoutChoices } from "../checkoutChoices";
import type { EpicTask } from "../createEpic";
import { retryUntilAvailable } from "../unknownOutcome";
import { CartRepository } from "./CartRepository";
import { detectSavedItems } from "./savedItems";

export async function loadCart({ unlessCancelled, readState }: EpicTask): Promise<Cart> {
  const { getCart } = CartRepository.create();
  // After a sign-in, the id of the member's cart is unknown. The checkout needs it, so repeat the request.
  const request = CartHelper.hasCart() ? getCart() : retryUntilAvailable(getCart);
  const cart = await unlessCancelled(request).catch((error: APIError) => {
    if (error.status === 404) clearChoicesAndReportMissingCart(readState);
    throw error;
  });
  const quoteId = String(cart.id);
  const previousQuoteId = CartHelper.quoteId();
  const isNewCart = previousQuoteId !== "" && previousQuoteId !== quoteId;
  // A guest's new cart starts without choices. If a member's cart is ordered on another device while the checkout is
  // open here, the checkout continues with the new cart and the same choices.
  if (isNewCart && !CustomerHelper.isSignedIn()) clearCheckoutChoices();
  CartHelper.setQuoteId(quoteId);
  CartHelper.setCart(cart);
  detectSavedItems(cart);
  return cart;
}

/**
 * The back end deletes a cart that was ordered in another browser tab or on another device. If the cart contained
 * items, the shopper sees a message.
 */
function clearChoicesAndReportMissingCart(readState: EpicTask["readState"]): void {
  const wasFilled = Boolean(readState(selectGetCart).data?.items.length);
  if (!wasFilled || readState(isOrderInProgress) || readState(isFirstProfileLoading)) return;
  clearCheckoutChoices();
  appEvents.emit("failure", getString("cartClosed"));
}
