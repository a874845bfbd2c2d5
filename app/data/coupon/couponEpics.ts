import { CartHelper } from "../../domain/cart/CartHelper";
import { includesCode } from "../../domain/cart/voucherChoice";
import { getCartTotals } from "../../state/cart";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { CartRepository } from "../cart/CartRepository";
import { flow } from "../flow";
import { surely } from "../surely";
import { CouponRepository } from "./CouponRepository";

const repository = CouponRepository.create();

/** Whether these are the cart's vouchers. */
async function hasJust(codes: readonly string[]): Promise<boolean> {
  const { appliedCoupons } = new CartHelper(await CartRepository.create().getCartTotals());
  return appliedCoupons.length === codes.length && codes.every((code) => includesCode(appliedCoupons, code));
}

// The discount stands in the cart's totals.
const change = { queue: "cart", followUps: [getCartTotals] } as const;

export const couponEpics = {
  getSuggestionCouponsEpic: flow(getSuggestionCoupons, ({ productId }) => repository.getSuggestionCoupons(productId), {
    policy: "drop-while-busy",
  }),
  getCartSuggestionCouponsEpic: flow(getCartSuggestionCoupons, repository.getCartSuggestionCoupons, {
    policy: "latest-wins",
  }),
  addCouponToCartEpic: flow(
    addCouponToCart,
    (codes) =>
      surely(
        () => repository.addCouponToCart(codes),
        () => hasJust(codes.split(",")),
      ),
    change,
  ),
  deleteCouponFromCartEpic: flow(
    deleteCouponFromCart,
    async () => {
      await surely(repository.deleteCouponFromCart, () => hasJust([]));
    },
    change,
  ),
};
