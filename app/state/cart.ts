import type { Cart, CartItem } from "../domain/cart/Cart";
import { createFeature, defineMemberRequest } from "./feature";

/** An item to be added: the screens build it, the flow names the cart that takes it. */
export type NewCartItem = {
  sku: string;
  qty: number;
  quote_id?: string | number;
  product_option?: Record<string, unknown>;
};
export type CartItemChange = { item_id: number; quote_id?: string | number; sku: string; qty: number };
/** `cartId` is the one by which the guest has the cart. */
export type CartMerge = { customerId: number; storeId: number; cartId: string };

/** A line that can no longer be bought. */
export type SoldOutItem = { item_id?: number; sku?: string; parent_sku?: string };

export const cart = createFeature("cartReducers", {
  getCart: defineMemberRequest<void, Cart>("GET_CART", "getCartReducer", { clearOnNotFound: true }),
  createCart: defineMemberRequest<void, string | number>("CREATE_CART", "createCartReducer"),
  /** The back end can add it without a word of the line. */
  addItemToCart: defineMemberRequest<NewCartItem, CartItem | undefined>("ADD_ITEM_TO_CART", "addItemToCartReducer"),
  deleteItemFromCart: defineMemberRequest<number, unknown>("DELETE_ITEM_FROM_CART", "deleteItemFromCartReducer"),
  updateCartItem: defineMemberRequest<CartItemChange, CartItem | undefined>(
    "UPDATE_CART_ITEM",
    "updateCartItemReducer",
  ),
  getCartTotals: defineMemberRequest<void, Cart>("GET_CART_TOTALS", "getCartTotalsReducer", {
    resetType: "CLEAR_CART_TOTAL",
    clearOnNotFound: true,
  }),
  /** A member finds the lines in the wishlist. Answers with the messages of those that stay. */
  removeSoldOutItems: defineMemberRequest<SoldOutItem[], string[]>("REMOVE_SOLD_OUT_ITEMS"),
  /** Tells whether goods have come. */
  mergeCart: defineMemberRequest<CartMerge, boolean>("MERGE_CART", "mergeCartReducer"),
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
} = cart.select;
