import type { Cart, CartItem, CartTotals } from "../domain/cart/Cart";
import { defineFeatureState, defineLocalState, defineSessionRequest } from "./feature";

// Screens leave out `quote_id`, the id of the cart, because the epics add it.
export type NewCartItem = {
  sku: string;
  qty: number;
  quote_id?: string | number;
  product_option?: Record<string, unknown>;
};
export type CartItemChange = { item_id: number; quote_id?: string | number; sku: string; qty: number };
/** `cartId` comes from `CartHelper.guestCartId()`. */
export type CartMerge = { customerId: number; storeId: number; cartId: string };

export type SoldOutItem = { item_id?: number; sku?: string; parent_sku?: string; name?: string };

export const cart = defineFeatureState("cartReducers", {
  getCart: defineSessionRequest<void, Cart>("GET_CART", "getCartReducer", { clearOnNotFound: true }),
  createCart: defineSessionRequest<void, string | number>("CREATE_CART", "createCartReducer"),
  /** The back end doesn't always return the added item. */
  addItemToCart: defineSessionRequest<NewCartItem, CartItem | undefined>("ADD_ITEM_TO_CART", "addItemToCartReducer"),
  deleteItemFromCart: defineSessionRequest<number, unknown>("DELETE_ITEM_FROM_CART", "deleteItemFromCartReducer"),
  updateCartItem: defineSessionRequest<CartItemChange, CartItem | undefined>(
    "UPDATE_CART_ITEM",
    "updateCartItemReducer",
  ),
  getCartTotals: defineSessionRequest<void, CartTotals>("GET_CART_TOTALS", "getCartTotalsReducer", {
    resetType: "CLEAR_CART_TOTAL",
    clearOnNotFound: true,
  }),
  /**
   * Removes sold-out items from the cart, and adds them to a member's wishlist if the back end allows that. Returns the
   * error messages of items that couldn't be removed.
   */
  removeSoldOutItems: defineSessionRequest<SoldOutItem[], string[]>("REMOVE_SOLD_OUT_ITEMS"),
  /** Returns `true` if this or an earlier attempt has moved items from the guest's cart to the member's cart. */
  mergeCart: defineSessionRequest<CartMerge, boolean>("MERGE_CART", "mergeCartReducer"),
  /** Set if a sign-in has added items to the cart that the member had saved earlier. The checkout then says so. */
  setHasSavedItems: defineLocalState(
    "SET_HAS_SAVED_ITEMS",
    "hasSavedItemsReducer",
    (hasSavedItems: boolean) => hasSavedItems,
    { isSessionData: true },
  ),
});

export const {
  getCart,
  createCart,
  addItemToCart,
  deleteItemFromCart,
  updateCartItem,
  getCartTotals,
  removeSoldOutItems,
  mergeCart,
  setHasSavedItems,
} = cart.creators;
export const resetCartTotal = getCartTotals.reset;

export const {
  getCart: selectGetCart,
  createCart: selectCreateCart,
  addItemToCart: selectAddItemToCart,
  deleteItemFromCart: selectDeleteItemFromCart,
  updateCartItem: selectUpdateCartItem,
  getCartTotals: selectGetCartTotals,
  mergeCart: selectMergeCart,
  setHasSavedItems: selectHasSavedItems,
} = cart.select;
