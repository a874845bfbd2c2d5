import { CartHelper } from "../../domain/cart/CartHelper";
import { applyVoucherChoice } from "../../domain/cart/voucherChoice";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { CartRepository } from "../cart/CartRepository";
import { cartChangeEpicOptions } from "../cart/cartChangeEpicOptions";
import { createEpic } from "../createEpic";
import { CouponRepository } from "./CouponRepository";

const repository = CouponRepository.create();

const idempotentChangeOptions = { ...cartChangeEpicOptions, unknownOutcome: "retry" } as const;

export const couponEpics = {
  getSuggestionCouponsEpic: createEpic(
    getSuggestionCoupons,
    ({ productId }) => repository.getSuggestionCoupons(productId),
    { whileBusy: "drop" },
  ),
  getCartSuggestionCouponsEpic: createEpic(getCartSuggestionCoupons, repository.getCartSuggestionCoupons, {
    whileBusy: "replace",
  }),
  /**
   * The back end replaces all vouchers of the cart. Load the current ones first, because another device may have
   * changed them, or they may have expired.
   */
  addCouponToCartEpic: createEpic(
    addCouponToCart,
    async (choice, { unlessCancelled }) => {
      const totals = CartRepository.create().getCartTotals();
      const cart = await unlessCancelled(totals.catch(() => undefined));
      const codes = cart ? applyVoucherChoice(new CartHelper(cart).appliedCoupons, choice) : choice.chosen;
      // If all chosen vouchers have expired, send them anyway, so that the shopper sees the back end's reason.
      return repository.addCouponToCart((codes.length > 0 ? codes : choice.chosen).join(","));
    },
    idempotentChangeOptions,
  ),
  deleteCouponFromCartEpic: createEpic(deleteCouponFromCart, repository.deleteCouponFromCart, idempotentChangeOptions),
};
