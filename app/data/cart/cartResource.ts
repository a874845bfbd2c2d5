import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError, ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { getString } from "../../theme/getString";

/**
 * The customer token identifies a member's cart. A guest without a cart id has ordered the cart in another browser tab.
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

/** The error that the back end sends if there is no cart. */
export const rejectCartNotFound = (): Promise<never> =>
  Promise.reject({ status: 404, message: "", code: 0 } satisfies APIError);
