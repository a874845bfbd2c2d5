import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError, ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { getString } from "../../theme/getString";

/**
 * A member's cart is found by the customer token, a guest's by its id. Without one the guest has ordered in another
 * window, and there is nothing to ask for.
 */
export function getCartResource(
  member: () => ResourceDescriptor,
  guest: (cartId: string) => ResourceDescriptor,
): ResourceDescriptor {
  if (CustomerHelper.isSignedIn()) return member();
  const cartId = CartHelper.cartId();
  if (!cartId) throw { status: 404, message: getString("cartClosed"), code: 0 } satisfies APIError;
  return guest(cartId);
}

/** What a guest who has put nothing into a cart yet is answered without asking the back end, and others in its words. */
export const rejectCartNotFound = (): Promise<never> =>
  Promise.reject({ status: 404, message: "", code: 0 } satisfies APIError);
