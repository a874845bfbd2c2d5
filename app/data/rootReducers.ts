import { combineReducers } from "redux";
import { blog } from "../state/blog";
import { brand } from "../state/brand";
import { cardStore } from "../state/cardStore";
import { cart } from "../state/cart";
import { category } from "../state/category";
import { checkout } from "../state/checkout";
import { cms } from "../state/cms";
import { coupon } from "../state/coupon";
import { customer } from "../state/customer";
import { general } from "../state/general";
import { home } from "../state/home";
import { notification } from "../state/notification";
import { order } from "../state/order";
import { product } from "../state/product";
import { promo } from "../state/promo";
import { storeLocator } from "../state/storeLocator";
import { wishlist } from "../state/wishlist";

export const rootReducers = {
  generalReducers: general.reducer,
  catalogReducers: combineReducers({
    categoryReducers: category.reducer,
    productReducers: product.reducer,
  }),
  customerReducers: customer.reducer,
  homeReducers: home.reducer,
  promoReducers: promo.reducer,
  cartReducers: cart.reducer,
  wishlistReducers: wishlist.reducer,
  couponReducers: coupon.reducer,
  cardStoreReducers: cardStore.reducer,
  checkoutReducers: checkout.reducer,
  brandReducers: brand.reducer,
  storeLocationReducers: storeLocator.reducer,
  blogReducers: blog.reducer,
  cmsReducers: cms.reducer,
  orderReducers: order.reducer,
  notificationReducers: notification.reducer,
};
