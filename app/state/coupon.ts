/*
 * Declares the session requests that list coupons for a product or for the cart, and that add a
 * coupon to the cart or remove it. Each request has its own slice, so the product's suggestions
 * and the cart's suggestions don't overwrite each other.
 */
import type { Coupon } from "../domain/cart/Coupon";
import type { VoucherChoice } from "../domain/cart/voucherChoice";
import { defineFeatureState, defineSessionRequest } from "./feature";

/**
 * `getSuggestionCoupons(42)` takes the bare id, and `withArguments` turns it into the payload `{
 * productId: 42 }`.
 */
export const coupon = defineFeatureState("couponReducers", {
  getSuggestionCoupons: defineSessionRequest<{ productId: number | string }, Coupon[]>(
    "GET_SUGGESTION_COUPONS",
    "getSuggestionCouponsReducer",
  ).withArguments((productId: number | string) => ({ productId })),
  addCouponToCart: defineSessionRequest<VoucherChoice, unknown>("ADD_COUPON_TO_CART", "addCouponToCartReducer"),
  getCartSuggestionCoupons: defineSessionRequest<void, Coupon[]>(
    "GET_CART_SUGGESTION_COUPONS",
    "getCartSuggestionCouponsReducer",
  ),
  deleteCouponFromCart: defineSessionRequest<void, unknown>("DELETE_COUPON_FROM_CART", "deleteCouponFromCartReducer"),
});

export const { getSuggestionCoupons, addCouponToCart, getCartSuggestionCoupons, deleteCouponFromCart } =
  coupon.creators;

export const {
  getSuggestionCoupons: selectGetSuggestionCoupons,
  addCouponToCart: selectAddCouponToCart,
  getCartSuggestionCoupons: selectGetCartSuggestionCoupons,
  deleteCouponFromCart: selectDeleteCouponFromCart,
} = coupon.select;
