import { CartHelper } from "../../domain/cart/CartHelper";
import { applyVoucherChoice } from "../../domain/cart/voucherChoice";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { CartRepository } from "../cart/CartRepository";
import { cartChange } from "../cart/cartChange";
import { flow } from "../flow";
import { CouponRepository } from "./CouponRepository";

const repository = CouponRepository.create();

const repeatable = { ...cartChange, change: "again" } as const;

export const couponEpics = {
  getSuggestionCouponsEpic: flow(getSuggestionCoupons, ({ productId }) => repository.getSuggestionCoupons(productId), {
    policy: "drop-while-busy",
  }),
  getCartSuggestionCouponsEpic: flow(getCartSuggestionCoupons, repository.getCartSuggestionCoupons, {
    policy: "latest-wins",
  }),
  /** The back end takes the whole set. Where the cart's can't be read, what the sheet knew of it counts. */
  addCouponToCartEpic: flow(
    addCouponToCart,
    async (choice, { wait }) => {
      const totals = CartRepository.create().getCartTotals();
      const { appliedCoupons } = new CartHelper(await wait(totals.catch(() => undefined)));
      return repository.addCouponToCart(applyVoucherChoice(appliedCoupons, choice).join(","));
    },
    repeatable,
  ),
  deleteCouponFromCartEpic: flow(deleteCouponFromCart, repository.deleteCouponFromCart, repeatable),
};
