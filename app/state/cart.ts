import type { Cart, CartItem } from "../domain/Cart.ts";
import { feature, request } from "./feature.ts";

const ofMember = true;

export type ProductOption = Record<string, unknown>;

/** An item to be added: the screens build it, the flow fills in the cart that takes it. */
export type NewCartItem = { sku: string; qty: number; quote_id?: string | number; product_option?: ProductOption };
export type CartItemChange = { item_id: number; quote_id?: string | number; sku: string; qty: number };
export type CartMerge = { customerId: number; storeId: number; cartId: string };

export const cart = feature("cartReducers", {
  getCart: request<void, Cart>("GET_CART", "getCartReducer", { ofMember }),
  createCart: request<void, string | number>("CREATE_CART", "createCartReducer", { ofMember }),
  addItemToCart: request<NewCartItem, CartItem>("ADD_ITEM_TO_CART", "addItemToCartReducer", { ofMember }),
  deleteItemFromCart: request<number, unknown>("DELETE_ITEM_FROM_CART", "deleteItemFromCartReducer", { ofMember }),
  updateCartItem: request<CartItemChange, CartItem>("UPDATE_CART_ITEM", "updateCartItemReducer", { ofMember }),
  getCartTotals: request<boolean | undefined, Cart>("GET_CART_TOTALS", "getCartTotalsReducer", {
    ofMember,
    reset: "CLEAR_CART_TOTAL",
  }),
  mergeCart: request<CartMerge, unknown>("MERGE_CART", "mergeCartReducer", { ofMember }),
});

export const { getCart, createCart, addItemToCart, deleteItemFromCart, updateCartItem, getCartTotals, mergeCart } =
  cart.creators;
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
