/*
 * Turns the brand and category of a link's query into a listing. Values from the query replace
 * those in `listing`, whose title only remains if the brand has no label. Without a category, the
 * listing starts at `DEFAULT_CATEGORY_ROOT`.
 */
import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { openListing } from "../routing/openListing";
import type { ListingParams } from "../routing/routeParams";
import type { LinkQuery } from "./parseLink";

export function openListingForQuery(
  { brand, cat, am_is_new }: LinkQuery,
  listing: Partial<ListingParams> = {},
  showListing = openListing,
): void {
  const label = new AttributeHelper().getBrand(brand);
  showListing({
    ...listing,
    nameCategory: label || listing.nameCategory,
    catId: Number(cat || DEFAULT_CATEGORY_ROOT),
    brandPage: Boolean(brand),
    brandValue: { label, value: brand },
    isAmNew: am_is_new,
  });
}
