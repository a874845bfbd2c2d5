import { Routes } from "../config/Routes";
import type { FilterSelection } from "../domain/catalog/listingQuery";
import { NavigationController } from "../gateway/NavigationController";

/** What a product listing shows. */
export type ListingParams = {
  /** -1 searches all products for `keywordSearch`. Text comes from menus whose ids are text. */
  catId: number | string;
  nameCategory?: string;
  keywordSearch?: string;
  brandPage?: boolean;
  brandValue?: { label?: string; value?: string };
  /** Only new products. */
  isAmNew?: boolean | string;
  /** Newest first. */
  isLatest?: boolean;
  /** Sizes that are picked from the beginning. */
  size?: { value: string; title: string }[];
  isFlashSale?: boolean;
  isFromBanner?: boolean;
  selectedFilter?: FilterSelection;
  /** Set by the filter screen when it returns. */
  isFiltered?: boolean;
  screenName?: string;
};

/** A listing that is open already keeps what its next opener leaves out, so every opener says everything. */
const PLAIN: Omit<ListingParams, "catId"> = {
  nameCategory: "",
  keywordSearch: undefined,
  brandPage: false,
  brandValue: {},
  isAmNew: false,
  isLatest: false,
  size: undefined,
  isFlashSale: false,
  isFromBanner: false,
  selectedFilter: undefined,
  isFiltered: false,
  screenName: undefined,
};

export const openListing = (listing: ListingParams) =>
  NavigationController.navigate(Routes.ProductListing, { ...PLAIN, ...listing });

/** Opens one more listing on top of an open one. */
export const pushListing = (listing: ListingParams) =>
  NavigationController.push(Routes.ProductListing, { ...PLAIN, ...listing });

/** Opens the listing in the catalogue's tab, wherever the shopper is. */
export const openCatalogListing = (listing: ListingParams) =>
  NavigationController.navigate(Routes.CatalogStack, {
    screen: Routes.ProductListing,
    params: { ...PLAIN, ...listing },
    initial: false,
    pop: true,
    merge: true,
  });
