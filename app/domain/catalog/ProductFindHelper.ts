import { getAttributeValue } from "./getAttributeValue";
import type { ProductRecord } from "./Product";

export const isVariantAvailable = ({ status, extension_attributes }: ProductRecord) =>
  status === 1 && extension_attributes?.is_salable !== 0;

/** Finds a variant of a configurable product by the option ids of its size and colour. */
export class ProductFindHelper<Child extends ProductRecord = ProductRecord> {
  private readonly children: { product: Child; size: string; color: string }[];

  constructor(children?: readonly Child[] | null) {
    this.children = (children ?? []).map((product) => ({
      product,
      size: getAttributeValue(product.custom_attributes, "size"),
      color: getAttributeValue(product.custom_attributes, "color"),
    }));
  }

  findProduct(size: string, color: string): Child | undefined {
    return this.children.find(
      (child) => child.size === size && child.color === color && isVariantAvailable(child.product),
    )?.product;
  }

  findFirstProductByColor(color: string): Child | undefined {
    return this.children.find((child) => child.color === color)?.product;
  }

  findFirstProductBySize(size: string): Child | undefined {
    return this.children.find((child) => child.size === size)?.product;
  }
}
