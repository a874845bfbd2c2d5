import { formatRupiah } from "../../../domain/formatRupiah";
import type { Refund } from "../../../domain/order/orderRecords";
import { type ProductSummary, toProductSummary } from "../../../domain/order/productSummary";

export type RefundRow = {
  product: ProductSummary;
  price: string;
  quantity: number;
  /** A tap opens the page of this product. Variants have no page, so the id belongs to the parent product. */
  productPageId?: number;
};

/**
 * A refund lists a variant twice with the same SKU. In this example, the row shows product 72 and opens the page of 70:
 *
 *     items:    { sku: "KEMEJA-M", product_id: 72 }    { sku: "KEMEJA-M", product_id: 70 }
 *     products: { id: 72, type_id: "simple" }          { id: 70, type_id: "configurable" }
 */
export function getRefundRows(refund: Refund): RefundRow[] {
  const items = refund.items ?? [];
  const findProduct = (id: number | undefined, type: "simple" | "configurable") =>
    refund.extension_attributes?.products?.find((product) => product.id === id && product.type_id === type);
  return items.flatMap(({ product_id, sku, name, price, qty = 0 }) => {
    const variant = findProduct(product_id, "simple");
    // Skip the parents, because each variant gets one row.
    if (!variant) return [];
    const parentItem = items.find((other) => other.sku === sku && other.product_id !== product_id);
    const parent = findProduct(parentItem?.product_id, "configurable");
    return {
      product: toProductSummary(variant, name),
      price: formatRupiah(price),
      quantity: qty,
      productPageId: parent?.id ?? variant.id,
    };
  });
}
