import type { ProductRecord } from "./Product";

export function getPromotionTexts(product: ProductRecord): string[] {
  const { show_promo, promo_options } = product.extension_attributes ?? product;
  return Number(show_promo) === 1 && Array.isArray(promo_options) ? promo_options : [];
}
