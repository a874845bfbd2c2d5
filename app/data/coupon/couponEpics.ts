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
   * The back end replaces all vouchers of the cart. Load the current ones first, to keep vouchers that were added on
   * another device.
   */
  addCouponToCartEpic: createEpic(
    addCouponToCart,
    async (choice, { unlessCancelled }) => {
      const totals = CartRepository.create().getCartTotals();
      const { appliedCoupons } = new CartHelper(await unlessCancelled(totals.catch(() => undefined)));
      return repository.addCouponToCart(applyVoucherChoice(appliedCoupons, choice).join(","));
    },
    idempotentChangeOptions,
  ),
  deleteCouponFromCartEpic: createEpic(deleteCouponFromCart, repository.deleteCouponFromCart, idempotentChangeOptions),
};
