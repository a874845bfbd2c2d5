import { ORDER_FILTER } from "../../config/catalogConstants";
import { attributeValue } from "../catalog/attributeValue";
import { ProductHelper } from "../catalog/ProductHelper";
import type { BoughtProduct, OrderItem } from "./orderRecords";

/** What the rows of orders, returns and refunds show of a product. `AttributeHelper` knows the labels of its options. */
export type RowProduct = { name: string; picture: string; brandId: string; sizeId: string; colorId: string };

export function rowProduct(product?: BoughtProduct, name = product?.name ?? ""): RowProduct {
  const attributes = product?.custom_attributes;
  const picture = attributeValue(attributes, "image") || (product?.media_gallery_entries?.[0]?.file ?? "");
  return {
    name,
    picture: ProductHelper.getImageUrl(picture),
    brandId: attributeValue(attributes, ORDER_FILTER.BRAND),
    sizeId: attributeValue(attributes, ORDER_FILTER.SIZE),
    colorId: attributeValue(attributes, ORDER_FILTER.COLOR),
  };
}

/** A variant goes by its parent's name. */
export const rowProductOfLine = (line?: OrderItem): RowProduct =>
  rowProduct(line?.extension_attributes?.product_info, line?.parent_item?.name ?? line?.name);

/** A variant and its product each know a part: of every value the first one that is known. */
export const joinedRow = (...rows: readonly RowProduct[]): RowProduct => {
  const first = (part: keyof RowProduct) => rows.map((row) => row[part]).find(Boolean) ?? "";
  return {
    name: first("name"),
    picture: first("picture"),
    brandId: first("brandId"),
    sizeId: first("sizeId"),
    colorId: first("colorId"),
  };
};
