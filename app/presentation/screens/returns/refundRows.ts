import { formatRupiah } from "../../../domain/formatRupiah";
import type { Refund } from "../../../domain/order/orderRecords";
import { type ProductSummary, toProductSummary } from "../../../domain/order/productSummary";

export type RefundRow = {
  product: ProductSummary;
  price: string;
  quantity: number;
  /** A variant has no page of its own, so this is the id of its parent. */
  productPageId?: number;
};

/**
 * A refund lists each variant twice with the same SKU, for example as product 72 ("simple"), and as its parent, product
 * 70 ("configurable"). The row then shows product 72, and a tap opens the page of product 70.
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
      // Some back ends only send the price of the parent.
      price: formatRupiah(price || parentItem?.price),
      quantity: qty,
      productPageId: parent?.id ?? variant.id,
    };
  });
}
