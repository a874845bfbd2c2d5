import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError, ResourceDescriptor } from "../../gateway/ResourceDescriptor";

/** A member's cart is found by the customer token, a guest's by its id. */
export const cartResource = (
  member: () => ResourceDescriptor,
  guest: (cartId: string) => ResourceDescriptor,
): ResourceDescriptor => (CustomerHelper.isSignedIn() ? member() : guest(CartHelper.cartId()));

/** What a guest without a cart is answered, without asking the back end. */
export const noCart = (): Promise<never> => Promise.reject({ status: 404, message: "", code: 0 } satisfies APIError);
