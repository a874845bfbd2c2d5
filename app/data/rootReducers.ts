import { combineReducers } from "redux";
import { blog } from "../state/blog.ts";
import { brand } from "../state/brand.ts";
import { cardStore } from "../state/cardStore.ts";
import { cart } from "../state/cart.ts";
import { category } from "../state/category.ts";
import { checkout } from "../state/checkout.ts";
import { cms } from "../state/cms.ts";
import { coupon } from "../state/coupon.ts";
import { customer } from "../state/customer.ts";
import { general } from "../state/general.ts";
import { home } from "../state/home.ts";
import { notification } from "../state/notification.ts";
import { order } from "../state/order.ts";
import { product } from "../state/product.ts";
import { promo } from "../state/promo.ts";
import { storeLocator } from "../state/storeLocator.ts";
import { wishlist } from "../state/wishlist.ts";
import { persisted } from "./persisted.ts";

const categoriesOnDevice = [
  "getCategoryReducer",
  "getCategoryListingReducer",
  "getAllCategoriesReducer",
  "getKlevuSearchBannerDataReducer",
];

export const rootReducers = {
  generalReducers: general.reducer,
  catalogReducers: combineReducers({
    categoryReducers: persisted("categoryReducers", categoriesOnDevice, category.reducer),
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

export const rootReducer = persisted(
  "root",
  ["homeReducers", "brandReducers", "promoReducers", "generalReducers", "blogReducers"],
  combineReducers(rootReducers),
);
