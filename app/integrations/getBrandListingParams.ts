import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import type { CMSItemSlide } from "../domain/catalog/CMSItem";
import type { ListingParams } from "../routing/routeParams";

/** Without any title, the listing would show the name of the root category. */
const EMPTY_TITLE = " ";

/** Returns the listing that a brand's logo opens. Editors can also link a logo to a category. */
export function getBrandListingParams({ link_type, link_type_value = "" }: CMSItemSlide): ListingParams | undefined {
  const brandId = /brand=([^&=]*)/.exec(link_type_value)?.[1];
  const brandOrCategoryId = brandId ?? link_type_value;
  if (!brandOrCategoryId) return undefined;
  const label = new AttributeHelper().getBrand(brandOrCategoryId) || EMPTY_TITLE;
  const brandValue = { label, value: brandOrCategoryId };
  const isCategory = brandId === undefined && link_type === "category";
  if (isCategory) return { catId: brandOrCategoryId, brandPage: false, brandValue };
  return { nameCategory: label, catId: DEFAULT_CATEGORY_ROOT, brandPage: true, brandValue };
}
