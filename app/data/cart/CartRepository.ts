import { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import type { CartItemChange, CartMerge, NewCartItem } from "../../state/cart";
import { get, isId, post, proven, put, remove, repository } from "../repository";
import { cartResource, noCart } from "./cartResource";

const resource = MagentoResource.Cart;

async function cartOrTotals(
  member: () => ResourceDescriptor,
  guest: (cartId: string) => ResourceDescriptor,
): Promise<Cart> {
  const isMember = CustomerHelper.isSignedIn();
  if (!isMember && !CartHelper.hasCart()) return noCart();
  const cart = read(cartResource(member, guest));
  await cart.catch(() => {});
  // Who has signed in or out meanwhile has another cart.
  return CustomerHelper.isSignedIn() === isMember ? cart : cartOrTotals(member, guest);
}

/** Of a cart the number, of its totals the lines. */
const isCart = (answer: unknown) =>
  typeof answer === "object" && answer !== null && ("id" in answer || "items" in answer);

const isNothing = (answer: unknown) => answer === null || (Array.isArray(answer) && answer.length === 0);

/** Who has no cart can be answered with nothing instead of a 404. */
const read = ({ Type, Path }: ResourceDescriptor): Promise<Cart> => {
  const answer = get({ Type, Path: `${Path}?on_cart=1` }).then((cart) => (isNothing(cart) ? noCart() : cart));
  return transformClass(proven(answer, isCart), Cart);
};

export const CartRepository = repository({
  getCart: () => cartOrTotals(resource.GetCartMine, resource.GetGuestCart),
  /** Also after the sign-in. */
  getGuestCart: (guestCartId: string) => read(resource.GetGuestCart(guestCartId)),
  getCartTotals: () => cartOrTotals(resource.GetCartMineTotals, resource.GetGuestCartTotals),
  getGuestCartTotals: (guestCartId: string) => read(resource.GetGuestCartTotals(guestCartId)),

  /** Gives the id of the new cart. */
  createCart: () =>
    proven(
      post<string | number>(CustomerHelper.isSignedIn() ? resource.CreateCartMine() : resource.CreateGuestCart()),
      isId,
    ),

  addItemToCart: (cartItem: NewCartItem) =>
    transformClass(post(cartResource(resource.AddItemToCartMine, resource.AddItemToGuestCart), { cartItem }), CartItem),

  updateCartItem(cartItem: CartItemChange) {
    const id = cartItem.item_id ?? 0;
    const line = cartResource(
      () => resource.UpdateCartMineItem(id),
      (cartId) => resource.UpdateGuestCartItem(cartId, id),
    );
    return transformClass(put(line, { cartItem }), CartItem);
  },

  deleteItemFromCart: (id: number) =>
    remove(
      cartResource(
        () => resource.DeleteItemFromCartMine(id),
        (cartId) => resource.DeleteItemFromGuestCart(cartId, id),
      ),
    ),

  /** Takes a line out of a guest's cart after the sign-in. */
  deleteGuestItem: (guestCartId: string, id: number) => remove(resource.DeleteItemFromGuestCart(guestCartId, id)),

  /** Puts a guest's cart, named by its quote id, into the member's. */
  mergeCart: ({ cartId, ...member }: CartMerge) => put(resource.MergeCart(cartId), member),
});
