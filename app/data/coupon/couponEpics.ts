import { getCartTotals } from "../../state/cart";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { flow } from "../flow";
import { CouponRepository } from "./CouponRepository";

const repository = CouponRepository.create();

// The discount stands in the cart's totals.
const change = { queue: "cart", followUps: [getCartTotals] } as const;

export const couponEpics = {
  getSuggestionCouponsEpic: flow(getSuggestionCoupons, ({ productId }) => repository.getSuggestionCoupons(productId), {
    policy: "drop-while-busy",
  }),
  getCartSuggestionCouponsEpic: flow(getCartSuggestionCoupons, repository.getCartSuggestionCoupons, {
    policy: "latest-wins",
  }),
  addCouponToCartEpic: flow(addCouponToCart, repository.addCouponToCart, change),
  deleteCouponFromCartEpic: flow(
    deleteCouponFromCart,
    async () => {
      await repository.deleteCouponFromCart();
    },
    change,
  ),
};
