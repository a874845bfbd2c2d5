import { Cart, CartItem, type CartOrTotals, type CartTotals } from "../../domain/cart/Cart";
import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClass } from "../../gateway/transformClass";
import type { CartItemChange, CartMerge, NewCartItem } from "../../state/cart";
import { assertResponse, defineRepository, deleteResource, get, isId, post, put } from "../repository";
import { getCartResource, rejectCartNotFound } from "./cartResource";

const resource = MagentoResource.Cart;

async function fetchCurrentCart(getResource: () => ResourceDescriptor): Promise<CartOrTotals> {
  const isMember = CustomerHelper.isSignedIn();
  const isSameSession = () => CustomerHelper.isSignedIn() === isMember;
  if (!isMember && !CartHelper.hasCart()) return rejectCartNotFound();
  try {
    const cart = await fetchCart(getResource());
    if (isSameSession()) return cart;
  } catch (error) {
    if (isSameSession()) throw error;
  }
  // The shopper has signed in or out meanwhile, and now has another cart.
  return fetchCurrentCart(getResource);
}

/** A cart has an `id`. The totals of a cart only have `items`. */
const isCartResponse = (response: unknown) =>
  typeof response === "object" && response !== null && ("id" in response || "items" in response);

const isEmptyResponse = (response: unknown) => response === null || (Array.isArray(response) && response.length === 0);

/**
 * Returns only open carts. If there is none, the back end sends a 404, an empty response, or a guest's cart that has been
 * ordered. All of them cause the same error.
 */
async function fetchCart({ Type, Path }: ResourceDescriptor): Promise<CartOrTotals> {
  // With `on_cart`, the totals group the items into the sections of the cart screen.
  const request = get({ Type, Path: `${Path}?on_cart=1` }).then((response) =>
    isEmptyResponse(response) ? rejectCartNotFound() : response,
  );
  const cart = await transformClass(assertResponse(request, isCartResponse), Cart);
  return cart.is_active === false ? rejectCartNotFound() : cart;
}

export const CartRepository = defineRepository({
  getCart: (): Promise<Cart> => fetchCurrentCart(() => getCartResource(resource.GetCartMine, resource.GetGuestCart)),
  getGuestCart: (guestCartId: string): Promise<Cart> => fetchCart(resource.GetGuestCart(guestCartId)),
  getCartTotals: (): Promise<CartTotals> =>
    fetchCurrentCart(() => getCartResource(resource.GetCartMineTotals, resource.GetGuestCartTotals)),
  getGuestCartTotals: (guestCartId: string): Promise<CartTotals> => fetchCart(resource.GetGuestCartTotals(guestCartId)),

  createCart: () =>
    assertResponse(
      post<string | number>(CustomerHelper.isSignedIn() ? resource.CreateCartMine() : resource.CreateGuestCart()),
      isId,
    ),

  addItemToCart: (cartItem: NewCartItem) =>
    transformClass(
      post(getCartResource(resource.AddItemToCartMine, resource.AddItemToGuestCart), { cartItem }),
      CartItem,
    ),

  updateCartItem(cartItem: CartItemChange) {
    const { item_id } = cartItem;
    const itemResource = getCartResource(
      () => resource.UpdateCartMineItem(item_id),
      (cartId) => resource.UpdateGuestCartItem(cartId, item_id),
    );
    return transformClass(put(itemResource, { cartItem }), CartItem);
  },

  deleteItemFromCart: (id: number) =>
    deleteResource(
      getCartResource(
        () => resource.DeleteItemFromCartMine(id),
        (cartId) => resource.DeleteItemFromGuestCart(cartId, id),
      ),
    ),

  deleteGuestCartItem: (guestCartId: string, id: number) =>
    deleteResource(resource.DeleteItemFromGuestCart(guestCartId, id)),

  mergeCart: (id: Cart["id"], { customerId, storeId }: Omit<CartMerge, "cartId">) =>
    put(resource.MergeCart(id), { customerId, storeId }),
});
