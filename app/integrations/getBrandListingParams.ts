import { DEFAULT_CATEGORY_ROOT } from "../config/catalogConstants";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import type { CMSItemSlide } from "../domain/catalog/CMSItem";
import type { ListingParams } from "../routing/routeParams";

export function getBrandListingParams({ link_type, link_type_value = "" }: CMSItemSlide): ListingParams | undefined {
  const brand = /brand=([^&=]*)/.exec(link_type_value)?.[1];
  const value = brand ?? link_type_value;
  if (!value) return undefined;
  const isCategory = brand === undefined && link_type === "category";
  const label = new AttributeHelper().getBrand(value) || " ";
  return {
    nameCategory: isCategory ? undefined : label,
    catId: isCategory ? value : DEFAULT_CATEGORY_ROOT,
    brandPage: !isCategory,
    brandValue: { label, value },
  };
}
