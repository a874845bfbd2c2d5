import { CartHelper } from "../../domain/cart/CartHelper";
import { couponRecord } from "../../domain/cart/Coupon";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClassArray } from "../../gateway/transformClass";
import { getCartResource, rejectCartNotFound } from "../cart/cartResource";
import { defineRepository, deleteResource, get, put } from "../repository";

const resource = MagentoResource.Coupon;

const fetchCoupons = (endpoint: ResourceDescriptor) => transformClassArray(get(endpoint), couponRecord);

export const CouponRepository = defineRepository({
  getSuggestionCoupons: (productId: string | number) =>
    fetchCoupons(
      CustomerHelper.isSignedIn()
        ? resource.GetSuggestionCouponsMine(productId)
        : resource.GetGuestSuggestionCoupons(productId),
    ),

  getCartSuggestionCoupons() {
    if (CustomerHelper.isSignedIn()) return fetchCoupons(resource.GetCartSuggestionCouponsMine());
    const quoteId = CartHelper.quoteId();
    return quoteId ? fetchCoupons(resource.GetGuestCartSuggestionCoupons(quoteId)) : rejectCartNotFound();
  },

  /** `codes` are separated by commas, and replace all vouchers of the cart. */
  addCouponToCart: (codes: string) =>
    put(
      getCartResource(
        () => resource.AddCouponToCartMine(codes),
        (cartId) => resource.AddCouponToGuestCart(cartId, codes),
      ),
    ),

  deleteCouponFromCart: () =>
    deleteResource(getCartResource(resource.DeleteCouponFromCartMine, resource.DeleteCouponFromGuestCart)),
});
