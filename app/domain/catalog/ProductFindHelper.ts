import { getAttributeValue } from "./getAttributeValue";
import type { ProductRecord } from "./Product";

export const isVariantAvailable = ({ status, extension_attributes }: ProductRecord) =>
  status === 1 && extension_attributes?.is_salable !== 0;

export class ProductFindHelper<Variant extends ProductRecord = ProductRecord> {
  private readonly variants: { product: Variant; size: string; color: string }[];

  constructor(variants?: readonly Variant[] | null) {
    this.variants = (variants ?? []).map((product) => ({
      product,
      size: getAttributeValue(product.custom_attributes, "size"),
      color: getAttributeValue(product.custom_attributes, "color"),
    }));
  }

  findProduct(size: string, color: string): Variant | undefined {
    return this.variants.find(
      (variant) => variant.size === size && variant.color === color && isVariantAvailable(variant.product),
    )?.product;
  }

  findFirstProductByColor(color: string): Variant | undefined {
    return this.variants.find((variant) => variant.color === color)?.product;
  }

  findFirstProductBySize(size: string): Variant | undefined {
    return this.variants.find((variant) => variant.size === size)?.product;
  }
}
