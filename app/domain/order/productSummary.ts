import { ORDER_FILTER } from "../../config/catalogConstants";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { ProductHelper } from "../catalog/ProductHelper";
import type { BoughtProduct, OrderItem } from "./orderRecords";

/** `AttributeHelper` has the labels of the ids. */
export type ProductSummary = { name: string; imageUrl: string; brandId: string; sizeId: string; colorId: string };

export function toProductSummary(product?: BoughtProduct, name = product?.name ?? ""): ProductSummary {
  const attributes = product?.custom_attributes;
  const picture = getAttributeValue(attributes, "image") || (product?.media_gallery_entries?.[0]?.file ?? "");
  return {
    name,
    imageUrl: ProductHelper.getImageUrl(picture),
    brandId: getAttributeValue(attributes, ORDER_FILTER.BRAND),
    sizeId: getAttributeValue(attributes, ORDER_FILTER.SIZE),
    colorId: getAttributeValue(attributes, ORDER_FILTER.COLOR),
  };
}

/** A variant is shown with the name of its parent. */
export const summarizeOrderItem = (line?: OrderItem): ProductSummary =>
  toProductSummary(line?.extension_attributes?.product_info, line?.parent_item?.name ?? line?.name);

/** A variant and its parent can lack different values, so the first known value is used. */
export const mergeProductSummaries = (...rows: readonly ProductSummary[]): ProductSummary => {
  const first = (part: keyof ProductSummary) => rows.map((row) => row[part]).find(Boolean) ?? "";
  return {
    name: first("name"),
    imageUrl: first("imageUrl"),
    brandId: first("brandId"),
    sizeId: first("sizeId"),
    colorId: first("colorId"),
  };
};
