import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { ListingParams } from "./routeParams";

/** Links can name a category or a brand that the shop doesn't have. */
const exists = ({ catId, brandPage, brandValue }: ListingParams) =>
  Boolean(Number(catId)) && !(brandPage && !brandValue?.value);

/** Says that there is nothing where a link led. */
export const openNothing = () => NavigationController.navigate(Routes.Blank);

export function openListing(listing: ListingParams): void {
  if (exists(listing)) NavigationController.navigate(Routes.ProductListing, listing);
  else openNothing();
}

/** Opens one more listing on top of an open one. */
export function pushListing(listing: ListingParams): void {
  if (exists(listing)) NavigationController.push(Routes.ProductListing, listing);
  else openNothing();
}

/** Opens the listing in the catalogue's tab, wherever the shopper is. */
export const openCatalogListing = (listing: ListingParams) =>
  NavigationController.navigateIn(Routes.CatalogStack, Routes.ProductListing, listing);
