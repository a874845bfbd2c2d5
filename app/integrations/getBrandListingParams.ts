import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import type { CMSItemSlide } from "../domain/catalog/CMSItem";
import type { ListingParams } from "../routing/routeParams";

/** Without any title, the listing would show the name of the root category. */
const EMPTY_TITLE = " ";

/** Returns the listing that a brand's logo opens. `link_type_value` is "brand=51", "51", or the id of a category. */
export function getBrandListingParams({ link_type, link_type_value = "" }: CMSItemSlide): ListingParams | undefined {
  const [, brandInQuery] = /brand=([^&=]*)/.exec(link_type_value) ?? [];
  const value = brandInQuery ?? link_type_value;
  if (!value) return undefined;
  if (link_type === "category" && brandInQuery === undefined) return { catId: value, brandPage: false };
  const label = new AttributeHelper().getBrand(value) || EMPTY_TITLE;
  return { nameCategory: label, catId: DEFAULT_CATEGORY_ROOT, brandPage: true, brandValue: { label, value } };
}
