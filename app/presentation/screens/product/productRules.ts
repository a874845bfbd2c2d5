import { CMSItem, type PageNode } from "../../../domain/catalog/CMSItem";
import type { ProductStock } from "../../../domain/catalog/catalogRecords";
import { getPictureFiles } from "../../../domain/catalog/getPictureFiles";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper, ProductHelper } from "../../../domain/catalog/ProductHelper";
import { getAvailableOptions } from "../../../domain/catalog/productOptions";
import { parseJsonAs } from "../../../gateway/parseJson";

/** Cart and order items can lack `id`, and have `product_id` instead. */
export const getProductId = ({ id, product_id }: ProductRecord) => id || product_id || 0;

export const isCartOrOrderItem = ({ item_id }: ProductRecord) => Boolean(item_id);

/** Cart and order items have a single picture instead of a gallery. */
export function getProductImageUrls(product: ProductRecord): string[] {
  const files = getPictureFiles(product);
  if (files.length > 0) return files.map(ProductHelper.getDetailImageUrl);
  const { imageUrl } = getProductHelper(product);
  return imageUrl ? [imageUrl] : [];
}

/** `stock` only counts for products without variants. `stock` and `variants` are undefined while they are loading. */
export function isProductSoldOut(
  product: ProductRecord,
  variants: ProductRecord[] | undefined,
  stock: ProductStock = {},
): boolean {
  const hasVariants = getProductHelper(product).isConfigurableProduct();
  if (!hasVariants) return stock.stock_status === 0 || (stock.qty ?? 0) < 0;
  if (!variants) return false;
  const { colors, sizes } = getAvailableOptions(product, variants);
  return colors.length === 0 && sizes.length === 0;
}

/** The back end sends the size chart and the popular brands in one text. */
export function parseSizeChartAndBrands(text?: string): { sizeChartHtml: string; popularBrands: PageNode[] } {
  const record = parseJsonAs(text, { sizechart: "", brand_popular: CMSItem });
  const [brandRow] = record?.brand_popular?.children ?? [];
  const [_heading, brandSlider] = brandRow?.children ?? [];
  return { sizeChartHtml: record?.sizechart ?? "", popularBrands: brandSlider?.children ?? [] };
}
