// What the page of a product shows.

import { CMSItem, type PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper, ProductHelper } from "../../../domain/catalog/ProductHelper";
import { getAvailableOptions } from "../../../domain/catalog/productOptions";
import { parseJsonAs } from "../../../gateway/parseJson";

/** Lines of carts and orders have an `id` of another kind, or none. */
export const getProductId = ({ id, product_id }: ProductRecord) => id || product_id || 0;

/** It lacks what the catalogue tells beside the product, such as its promotions. */
export const isCartItem = ({ item_id }: ProductRecord) => Boolean(item_id);

/** Lines of carts and orders carry one picture only. */
export function getProductImageUrls(product: ProductRecord): string[] {
  const files = (product.media_gallery_entries ?? []).flatMap(({ file }) => file || []);
  if (files.length > 0) return files.map(ProductHelper.getDetailImageUrl);
  const { imageUrl } = getProductHelper(product);
  return imageUrl ? [imageUrl] : [];
}

export function getPromotionTexts(product: ProductRecord): string[] {
  const { show_promo, promo_options } = product.extension_attributes ?? product;
  return Number(show_promo) === 1 && Array.isArray(promo_options) ? promo_options : [];
}

/** `children` are unknown until they have been loaded. */
export function isSoldOut(product: ProductRecord, children: ProductRecord[] | undefined, isOutOfStock: boolean) {
  if (!getProductHelper(product).isConfigurableProduct()) return isOutOfStock;
  if (!children) return false;
  const { colors, sizes } = getAvailableOptions(product, children);
  return colors.length === 0 && sizes.length === 0;
}

export type SizeChart = { html: string; brands: PageNode[] };

/** The chart comes in one text with the brands that the page ends with. */
export function parseSizeChart(text: string): SizeChart | undefined {
  const record = parseJsonAs(text, { sizechart: "", brand_popular: CMSItem });
  if (!record) return undefined;
  return {
    html: record.sizechart ?? "",
    brands: record.brand_popular?.children?.[0]?.children?.[1]?.children ?? [],
  };
}
