import { CMSItem, type PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper, ProductHelper } from "../../../domain/catalog/ProductHelper";
import { getAvailableOptions } from "../../../domain/catalog/productOptions";
import { parseJsonAs } from "../../../gateway/parseJson";

/** Cart and order items can lack `id`, and have `product_id` instead. */
export const getProductId = ({ id, product_id }: ProductRecord) => id || product_id || 0;

export const isCartItem = ({ item_id }: ProductRecord) => Boolean(item_id);

/** Cart and order items have a single picture instead of a gallery. */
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

/** `children` contains the variants, or is undefined until the variants have loaded. */
export function isSoldOut(product: ProductRecord, children: ProductRecord[] | undefined, isOutOfStock: boolean) {
  if (!getProductHelper(product).isConfigurableProduct()) return isOutOfStock;
  if (!children) return false;
  const { colors, sizes } = getAvailableOptions(product, children);
  return colors.length === 0 && sizes.length === 0;
}

export type SizeChart = { html: string; brands: PageNode[] };

/** The back end sends the size chart and the popular brands in one text. */
export function parseSizeChart(text: string): SizeChart | undefined {
  const record = parseJsonAs(text, { sizechart: "", brand_popular: CMSItem });
  if (!record) return undefined;
  const brandRow = record.brand_popular?.children?.[0];
  const brandSlider = brandRow?.children?.[1];
  return { html: record.sizechart ?? "", brands: brandSlider?.children ?? [] };
}
