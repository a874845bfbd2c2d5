/*
 * Turns the query of a link into the parameters of a product listing.
 */
import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import type { ListingParams } from "../routing/routeParams";
import type { LinkQuery } from "./parseLink";

/** For links such as "brand=12&cat=34&am_is_new=1". */
export function createListingForQuery({ brand, cat, am_is_new }: LinkQuery, defaultTitle = ""): ListingParams {
  // Empty or missing when the stored labels don't know the brand; the title then falls back to
  // `defaultTitle`.
  const label = new AttributeHelper().getBrand(brand);
  // "cat=34" lists category 34; without a category the root is listed, and the brand alone narrows
  // it.
  return {
    nameCategory: label || defaultTitle,
    catId: Number(cat || DEFAULT_CATEGORY_ROOT),
    brandPage: Boolean(brand),
    brandValue: { label, value: brand },
    isAmNew: am_is_new,
  };
}
