import type { Coupon } from "../domain/cart/Coupon";
import type { VoucherChoice } from "../domain/cart/voucherChoice";
import { feature, memberRequest } from "./feature";

export const coupon = feature("couponReducers", {
  getSuggestionCoupons: memberRequest<{ productId: number | string }, Coupon[]>(
    "GET_SUGGESTION_COUPONS",
    "getSuggestionCouponsReducer",
  ).takes((productId: number | string) => ({ productId })),
  addCouponToCart: memberRequest<VoucherChoice, unknown>("ADD_COUPON_TO_CART", "addCouponToCartReducer"),
  getCartSuggestionCoupons: memberRequest<void, Coupon[]>(
    "GET_CART_SUGGESTION_COUPONS",
    "getCartSuggestionCouponsReducer",
  ),
  deleteCouponFromCart: memberRequest<void, unknown>("DELETE_COUPON_FROM_CART", "deleteCouponFromCartReducer"),
});

export const { getSuggestionCoupons, addCouponToCart, getCartSuggestionCoupons, deleteCouponFromCart } =
  coupon.creators;

export const {
  getSuggestionCoupons: selectGetSuggestionCoupons,
  addCouponToCart: selectAddCouponToCart,
  getCartSuggestionCoupons: selectGetCartSuggestionCoupons,
  deleteCouponFromCart: selectDeleteCouponFromCart,
} = coupon.select;
