import { CartHelper } from "../../domain/cart/CartHelper";
import { couponRecord } from "../../domain/cart/Coupon";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { MagentoResource } from "../../gateway/MagentoResource";
import type { ResourceDescriptor } from "../../gateway/ResourceDescriptor";
import { transformClassArray } from "../../gateway/transformClass";
import { cartResource, noCart } from "../cart/cartResource";
import { get, put, remove, repository } from "../repository";

const resource = MagentoResource.Coupon;

const readOffers = (offers: ResourceDescriptor) => transformClassArray(get(offers), couponRecord);

export const CouponRepository = repository({
  getSuggestionCoupons: (productId: string | number) =>
    readOffers(
      CustomerHelper.isSignedIn()
        ? resource.GetSuggestionCouponsMine(productId)
        : resource.GetGuestSuggestionCoupons(productId),
    ),

  getCartSuggestionCoupons() {
    if (CustomerHelper.isSignedIn()) return readOffers(resource.GetCartSuggestionCouponsMine());
    const quoteId = CartHelper.quoteId();
    return quoteId ? readOffers(resource.GetGuestCartSuggestionCoupons(quoteId)) : noCart();
  },

  /** Takes all codes that the cart is to hold, joined by ",". */
  addCouponToCart: (codes: string) =>
    put(
      cartResource(
        () => resource.AddCouponToCartMine(codes),
        (cartId) => resource.AddCouponToGuestCart(cartId, codes),
      ),
    ),

  /** Takes every voucher off the cart. */
  deleteCouponFromCart: () =>
    remove(cartResource(resource.DeleteCouponFromCartMine, resource.DeleteCouponFromGuestCart)),
});
