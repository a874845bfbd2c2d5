import { CartHelper } from "../../domain/cart/CartHelper";
import { getQuantityMessage } from "../../domain/payment/orderChanges";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { addQuantityLimits } from "../cart/addQuantityLimits";
import { CartRepository } from "../cart/CartRepository";
import { withTimeout } from "../withTimeout";

/** Short, because the shopper is waiting, and can also find the items in the cart. */
const CART_TIMEOUT_MS = 3000;

/** The shopper can only solve these problems in the cart. */
const CART_ERRORS = ["quantityNotAvailable", "quantityTooHigh", "productSoldOut", "voucherUsedUp"] as const;

/** If the cart is the reason why an order was rejected, names the items, and sets `mustChangeCart`. */
export async function explainCartError(error: APIError): Promise<APIError & { mustChangeCart?: boolean }> {
  const reason = CART_ERRORS.find((key) => error.reasons?.includes(key));
  if (!reason) return error;
  const cartError = { ...error, mustChangeCart: true };
  if (reason === "voucherUsedUp") return cartError;
  // The items may have sold out after the last check of the cart.
  const cart = await withTimeout(CartRepository.create().getCartTotals(), CART_TIMEOUT_MS);
  if (!cart) return cartError;
  if (reason === "quantityTooHigh") return addQuantityLimits(cartError, CartHelper.getItemsInStock(cart.items));
  return { ...cartError, message: getQuantityMessage(cart) };
}
