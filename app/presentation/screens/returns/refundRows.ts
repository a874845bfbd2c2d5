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

/** A refund lists each variant twice with the same SKU: as the variant ("simple"), and as its parent ("configurable"). */
export function getRefundRows(refund: Refund): RefundRow[] {
  const items = refund.items ?? [];
  const findProduct = (id: number | undefined, type: "simple" | "configurable") =>
    refund.extension_attributes?.products?.find((product) => product.id === id && product.type_id === type);
  return items.flatMap(({ product_id, sku, name, price, qty = 0 }) => {
    const product = findProduct(product_id, "simple");
    // Skip the parents, because each variant gets one row.
    if (!product) return [];
    const parentItem = items.find((other) => other.sku === sku && other.product_id !== product_id);
    const parent = findProduct(parentItem?.product_id, "configurable");
    return {
      product: toProductSummary(product, name),
      price: formatRupiah(price),
      quantity: qty,
      productPageId: parent?.id ?? product.id,
    };
  });
}
