import { blogEpics } from "./blog/blogEpics.ts";
import { brandEpics } from "./brand/brandEpics.ts";
import { cardStoreEpics } from "./cardStore/cardStoreEpics.ts";
import { cartEpics } from "./cart/cartEpics.ts";
import { categoryEpics } from "./category/categoryEpics.ts";
import { checkoutEpics } from "./checkout/checkoutEpics.ts";
import { cmsEpics } from "./cms/cmsEpics.ts";
import { couponEpics } from "./coupon/couponEpics.ts";
import { customerEpics } from "./customer/customerEpics.ts";
import type { Flow } from "./flow.ts";
import { generalEpics } from "./general/generalEpics.ts";
import { homeEpics } from "./home/homeEpics.ts";
import { notificationEpics } from "./notification/notificationEpics.ts";
import { orderEpics } from "./order/orderEpics.ts";
import { productEpics } from "./product/productEpics.ts";
import { promoEpics } from "./promo/promoEpics.ts";
import { storeLocatorEpics } from "./storeLocator/storeLocatorEpics.ts";
import { wishlistEpics } from "./wishlist/wishlistEpics.ts";

/** Every flow of the application, in the order in which they take an action. */
export const rootEpics: readonly Flow[] = [
  generalEpics,
  categoryEpics,
  productEpics,
  customerEpics,
  homeEpics,
  cartEpics,
  wishlistEpics,
  couponEpics,
  cardStoreEpics,
  checkoutEpics,
  brandEpics,
  storeLocatorEpics,
  promoEpics,
  blogEpics,
  cmsEpics,
  orderEpics,
  notificationEpics,
].flatMap((flows): Flow[] => Object.values(flows));
