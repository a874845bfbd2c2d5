import { Routes } from "../config/Routes";
import { NavigationController } from "../gateway/NavigationController";
import type { ListingParams } from "./routeParams";

export const openListing = (listing: ListingParams) => NavigationController.navigate(Routes.ProductListing, listing);

/** Opens one more listing on top of an open one. */
export const pushListing = (listing: ListingParams) => NavigationController.push(Routes.ProductListing, listing);

/** Opens the listing in the catalogue's tab, wherever the shopper is. */
export const openCatalogListing = (listing: ListingParams) =>
  NavigationController.navigateIn(Routes.CatalogStack, Routes.ProductListing, listing);
