import { applyVoucherChoice } from "../../domain/cart/voucherChoice";
import {
  addCouponToCart,
  deleteCouponFromCart,
  getCartSuggestionCoupons,
  getSuggestionCoupons,
} from "../../state/coupon";
import { cartChangeEpicOptions } from "../cart/cartChangeEpicOptions";
import { createEpic } from "../createEpic";
import { retryIdempotent } from "../unknownOutcome";
import { CouponRepository } from "./CouponRepository";
import { fetchAppliedVouchers, keepVouchersIfRejected } from "./cartVouchers";

const repository = CouponRepository.create();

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
      const appliedCodes = await unlessCancelled(fetchAppliedVouchers().catch(() => choice.previouslyApplied));
      const validCodes = applyVoucherChoice(appliedCodes, choice);
      // If all chosen vouchers have expired, send them anyway, so that the shopper sees the back end's reason.
      const codes = validCodes.length > 0 ? validCodes : choice.chosen;
      const sendCodes = () => unlessCancelled(repository.addCouponToCart(codes.join(",")));
      return keepVouchersIfRejected(retryIdempotent(sendCodes), appliedCodes);
    },
    cartChangeEpicOptions,
  ),
  deleteCouponFromCartEpic: createEpic(deleteCouponFromCart, repository.deleteCouponFromCart, {
    ...cartChangeEpicOptions,
    unknownOutcome: "retry",
  }),
};
