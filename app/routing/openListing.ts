import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { ListingParams } from "./routeParams";

/** Links can contain a category or a brand that doesn't exist. */
function isValidListing({ catId, brandPage, brandValue }: ListingParams): boolean {
  const hasCategory = Boolean(Number(catId));
  const lacksBrand = brandPage === true && !brandValue?.value;
  return hasCategory && !lacksBrand;
}

export const openNotFoundScreen = () => NavigationController.navigate(Routes.Blank);

export function openListing(listing: ListingParams): void {
  if (isValidListing(listing)) NavigationController.navigate(Routes.ProductListing, listing);
  else openNotFoundScreen();
}

export function pushListing(listing: ListingParams): void {
  if (isValidListing(listing)) NavigationController.push(Routes.ProductListing, listing);
  else openNotFoundScreen();
}

export const openListingInCatalogTab = (listing: ListingParams) =>
  NavigationController.navigateInTab(Routes.CatalogStack, Routes.ProductListing, listing);
