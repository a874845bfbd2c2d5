// A refund lists each variant twice, with the same SKU: as the variant and as its parent product.

import { formatRupiah } from "../../../domain/formatRupiah";
import type { Refund } from "../../../domain/order/orderRecords";
import { type ProductSummary, toProductSummary } from "../../../domain/order/productSummary";

type RefundItem = NonNullable<Refund["items"]>[number];

const sharesSku = (one: RefundItem, other: RefundItem) => one.sku === other.sku && one.product_id !== other.product_id;

export type RefundRow = {
  product: ProductSummary;
  price: string;
  quantity: number;
  /** For a variant, the id of its parent product, because only that has a page. */
  productPageId?: number;
};

export function getRefundRows(refund: Refund): RefundRow[] {
  const lines = refund.items ?? [];
  const find = (id: number | undefined, type: string) =>
    refund.extension_attributes?.products?.find((product) => product.id === id && product.type_id === type);
  return lines.flatMap((line) => {
    const record = find(line.product_id, "simple");
    if (!record) return [];
    const parent = find(lines.find((other) => sharesSku(other, line))?.product_id, "configurable");
    const { name, price, qty = 0 } = line;
    return {
      product: toProductSummary(record, name),
      price: formatRupiah(price),
      quantity: qty,
      productPageId: parent?.id ?? record.id,
    };
  });
}
