import { Cart, CartItem } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import type { CartItemChange, CartMerge, NewCartItem } from "../../state/cart";
import { confirmed, get, isDone, isId, post, proven, put, remove, repository } from "../repository";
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

const read = ({ Type, Path }: ResourceDescriptor): Promise<Cart> =>
  transformClass(proven(get({ Type, Path: `${Path}?on_cart=1` }), isCart), Cart);

const isLine = (line?: CartItem) => line?.item_id;

export const CartRepository = repository({
  getCart: () => cartOrTotals(resource.GetCartMine, resource.GetGuestCart),
  /** Also after the sign-in. */
  getGuestCart: (guestCartId: string) => read(resource.GetGuestCart(guestCartId)),
  getCartTotals: () => cartOrTotals(resource.GetCartMineTotals, resource.GetGuestCartTotals),

  /** Gives the id of the new cart. */
  createCart: () =>
    proven(
      post<string | number>(CustomerHelper.isSignedIn() ? resource.CreateCartMine() : resource.CreateGuestCart()),
      isId,
    ),

  addItemToCart: (cartItem: NewCartItem) =>
    proven(
      transformClass(
        post(cartResource(resource.AddItemToCartMine, resource.AddItemToGuestCart), { cartItem }),
        CartItem,
      ),
      isLine,
    ),

  updateCartItem(cartItem: CartItemChange) {
    const id = cartItem.item_id ?? 0;
    const line = cartResource(
      () => resource.UpdateCartMineItem(id),
      (cartId) => resource.UpdateGuestCartItem(cartId, id),
    );
    return proven(transformClass(put(line, { cartItem }), CartItem), isLine);
  },

  deleteItemFromCart: (id: number) =>
    proven(
      remove<boolean>(
        cartResource(
          () => resource.DeleteItemFromCartMine(id),
          (cartId) => resource.DeleteItemFromGuestCart(cartId, id),
        ),
      ),
      isDone,
    ),

  /** Puts a guest's cart, named by its quote id, into the member's. */
  mergeCart: ({ cartId, ...member }: CartMerge) => confirmed(put(resource.MergeCart(cartId), member)),
});
