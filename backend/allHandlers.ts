import type { backendRoutes } from "../app/gateway/backendRoutes.ts";
import { cartHandlers } from "./cart/cartHandlers.ts";
import { checkoutHandlers } from "./cart/checkoutHandlers.ts";
import { paymentHandlers } from "./cart/payments.ts";
import { catalogHandlers } from "./catalog/catalogHandlers.ts";
import { listingHandlers } from "./catalog/listing.ts";
import { reviewHandlers } from "./catalog/reviews.ts";
import { searchHandlers } from "./catalog/searchHandlers.ts";
import { blogHandlers } from "./content/blog.ts";
import { contentHandlers } from "./content/contentHandlers.ts";
import { generalHandlers } from "./content/generalHandlers.ts";
import { storeHandlers } from "./content/stores.ts";
import type { Handler } from "./handler.ts";
import { addressHandlers } from "./members/addresses.ts";
import { memberHandlers } from "./members/memberHandlers.ts";
import { signInHandlers } from "./members/signIn.ts";
import { orderHandlers } from "./orders/orderHandlers.ts";

type RouteGroups = typeof backendRoutes;
type NamesOfUsedRoutes<Rows> = {
  [Name in keyof Rows]: Rows[Name] extends readonly ["UNSENT", ...unknown[]] ? never : Name;
}[keyof Rows];
type UsedRouteName = { [Group in keyof RouteGroups]: NamesOfUsedRoutes<RouteGroups[Group]> }[keyof RouteGroups];

/** The type check fails here if the application sends a request that has no handler. */
export const allHandlers: Record<UsedRouteName, Handler> = {
  ...generalHandlers,
  ...contentHandlers,
  ...blogHandlers,
  ...catalogHandlers,
  ...listingHandlers,
  ...searchHandlers,
  ...reviewHandlers,
  ...storeHandlers,
  ...addressHandlers,
  ...memberHandlers,
  ...signInHandlers,
  ...cartHandlers,
  ...checkoutHandlers,
  ...paymentHandlers,
  ...orderHandlers,
};
