import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError, ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { getString } from "../../theme/getString";

/**
 * Members need no cart id, because the customer token identifies their cart. If a guest has no cart id, the cart was
 * ordered in another browser tab. Then this function throws an error at once. Call it and the methods that use it inside
 * `async` functions, which turn the error into a rejected promise.
 */
export function getCartResource(
  getMemberResource: () => ResourceDescriptor,
  getGuestResource: (cartId: string) => ResourceDescriptor,
): ResourceDescriptor {
  if (CustomerHelper.isSignedIn()) return getMemberResource();
  const cartId = CartHelper.cartId();
  if (!cartId) throw { status: 404, message: getString("cartClosed"), code: 0 } satisfies APIError;
  return getGuestResource(cartId);
}

export const rejectCartNotFound = (): Promise<never> =>
  Promise.reject({ status: 404, message: "", code: 0 } satisfies APIError);
