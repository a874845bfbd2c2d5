import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { ListingParams } from "./routeParams";

/** Links can name a category or a brand that the shop doesn't have. */
const isValidListing = ({ catId, brandPage, brandValue }: ListingParams) =>
  Boolean(Number(catId)) && !(brandPage && !brandValue?.value);

/** Says that there is nothing where a link led. */
export const openNotFoundScreen = () => NavigationController.navigate(Routes.Blank);

export function openListing(listing: ListingParams): void {
  if (isValidListing(listing)) NavigationController.navigate(Routes.ProductListing, listing);
  else openNotFoundScreen();
}

/** Opens one more listing on top of an open one. */
export function pushListing(listing: ListingParams): void {
  if (isValidListing(listing)) NavigationController.push(Routes.ProductListing, listing);
  else openNotFoundScreen();
}

/** Opens the listing in the catalogue's tab, wherever the shopper is. */
export const openCatalogListing = (listing: ListingParams) =>
  NavigationController.navigateInTab(Routes.CatalogStack, Routes.ProductListing, listing);
