import { CartHelper } from "../../domain/cart/CartHelper";
import { withChoice } from "../../domain/cart/voucherChoice";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { CartRepository } from "../cart/CartRepository";
import { cartChange } from "../cart/cartChange";
import { flow } from "../flow";
import { onceMore } from "../inDoubt";
import { CouponRepository } from "./CouponRepository";

const repository = CouponRepository.create();

export const couponEpics = {
  getSuggestionCouponsEpic: flow(getSuggestionCoupons, ({ productId }) => repository.getSuggestionCoupons(productId), {
    policy: "drop-while-busy",
  }),
  getCartSuggestionCouponsEpic: flow(getCartSuggestionCoupons, repository.getCartSuggestionCoupons, {
    policy: "latest-wins",
  }),
  /** The back end takes the whole set. */
  addCouponToCartEpic: flow(
    addCouponToCart,
    async (choice, { wait }) => {
      const { appliedCoupons } = new CartHelper(await wait(CartRepository.create().getCartTotals()));
      const codes = withChoice(appliedCoupons, choice).join(",");
      return onceMore(() => repository.addCouponToCart(codes));
    },
    cartChange,
  ),
  deleteCouponFromCartEpic: flow(deleteCouponFromCart, () => onceMore(repository.deleteCouponFromCart), cartChange),
};
