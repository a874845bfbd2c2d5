import { ORDER_FILTER } from "../../config/catalogConstants";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { getPictureFiles } from "../catalog/getPictureFiles";
import { ProductHelper } from "../catalog/ProductHelper";
import type { BoughtProduct, OrderItem } from "./orderRecords";

export type ProductSummary = { name: string; imageUrl: string; brandId: string; sizeId: string; colorId: string };

export function toProductSummary(product?: BoughtProduct, name = product?.name ?? ""): ProductSummary {
  const attributes = product?.custom_attributes;
  const picture = getAttributeValue(attributes, "image") || (getPictureFiles(product)[0] ?? "");
  return {
    name,
    imageUrl: ProductHelper.getImageUrl(picture),
    brandId: getAttributeValue(attributes, ORDER_FILTER.BRAND),
    sizeId: getAttributeValue(attributes, ORDER_FILTER.SIZE),
    colorId: getAttributeValue(attributes, ORDER_FILTER.COLOR),
  };
}

export function summarizeOrderItem(item?: OrderItem): ProductSummary {
  const parent = item?.parent_item;
  return mergeProductSummaries(
    toProductSummary(item?.extension_attributes?.product_info, parent?.name ?? item?.name),
    // A variant can lack a picture of its own.
    toProductSummary(parent?.extension_attributes?.product_info),
  );
}

/** Takes each field from the first summary that has it, because a variant and its parent can lack different fields. */
export const mergeProductSummaries = (...summaries: readonly Partial<ProductSummary>[]): ProductSummary => {
  const getFirst = (field: keyof ProductSummary) => summaries.map((summary) => summary[field]).find(Boolean) ?? "";
  return {
    name: getFirst("name"),
    imageUrl: getFirst("imageUrl"),
    brandId: getFirst("brandId"),
    sizeId: getFirst("sizeId"),
    colorId: getFirst("colorId"),
  };
};
