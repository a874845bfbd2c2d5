import type { Cart, CartItem } from "../domain/cart/Cart";
import { feature, memberRequest } from "./feature";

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
export type SoldOutLine = { item_id?: number; sku?: string; parent_sku?: string };

export const cart = feature("cartReducers", {
  getCart: memberRequest<void, Cart>("GET_CART", "getCartReducer", { canBeGone: true }),
  createCart: memberRequest<void, string | number>("CREATE_CART", "createCartReducer"),
  /** The back end can add it without a word of the line. */
  addItemToCart: memberRequest<NewCartItem, CartItem | undefined>("ADD_ITEM_TO_CART", "addItemToCartReducer"),
  deleteItemFromCart: memberRequest<number, unknown>("DELETE_ITEM_FROM_CART", "deleteItemFromCartReducer"),
  updateCartItem: memberRequest<CartItemChange, CartItem | undefined>("UPDATE_CART_ITEM", "updateCartItemReducer"),
  getCartTotals: memberRequest<void, Cart>("GET_CART_TOTALS", "getCartTotalsReducer", {
    reset: "CLEAR_CART_TOTAL",
    canBeGone: true,
  }),
  /** A member finds the lines in the wishlist. Answers with the messages of those that stay. */
  removeSoldOutLines: memberRequest<SoldOutLine[], string[]>("REMOVE_SOLD_OUT_LINES"),
  /** Tells whether goods have come. */
  mergeCart: memberRequest<CartMerge, boolean>("MERGE_CART", "mergeCartReducer"),
});

export const {
  getCart,
  createCart,
  addItemToCart,
  deleteItemFromCart,
  updateCartItem,
  getCartTotals,
  removeSoldOutLines,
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
