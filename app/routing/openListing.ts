import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { ListingParams } from "./routeParams";

/** Links can contain a category or a brand that doesn't exist. */
const isValidListing = ({ catId, brandPage, brandValue }: ListingParams) =>
  Boolean(Number(catId)) && !(brandPage && !brandValue?.value);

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
