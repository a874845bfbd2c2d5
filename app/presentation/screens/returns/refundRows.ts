// A variant is refunded in two lines of the same article: its own and that of its product.

import { formatRupiah } from "../../../domain/formatRupiah";
import type { Refund } from "../../../domain/order/orderRecords";
import { type ProductSummary, toProductSummary } from "../../../domain/order/productSummary";

type RefundItem = NonNullable<Refund["items"]>[number];

const sharesSku = (one: RefundItem, other: RefundItem) => one.sku === other.sku && one.product_id !== other.product_id;

export type RefundRow = {
  product: ProductSummary;
  price: string;
  quantity: number;
  /** The product whose page to open. */
  productPageId?: number;
};

/** The variant tells its colour and size, and its product has the page that can be opened. */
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
