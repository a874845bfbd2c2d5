import { blogEpics } from "./blog/blogEpics";
import { brandEpics } from "./brand/brandEpics";
import { cardStoreEpics } from "./cardStore/cardStoreEpics";
import { cartEpics } from "./cart/cartEpics";
import { categoryEpics } from "./category/categoryEpics";
import { checkoutEpics } from "./checkout/checkoutEpics";
import { cmsEpics } from "./cms/cmsEpics";
import { couponEpics } from "./coupon/couponEpics";
import type { Epic } from "./createEpic";
import { customerEpics } from "./customer/customerEpics";
import { generalEpics } from "./general/generalEpics";
import { homeEpics } from "./home/homeEpics";
import { notificationEpics } from "./notification/notificationEpics";
import { orderEpics } from "./order/orderEpics";
import { productEpics } from "./product/productEpics";
import { promoEpics } from "./promo/promoEpics";
import { storeLocatorEpics } from "./storeLocator/storeLocatorEpics";
import { wishlistEpics } from "./wishlist/wishlistEpics";

export const rootEpics: readonly Epic[] = [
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
].flatMap((epics): Epic[] => Object.values(epics));
