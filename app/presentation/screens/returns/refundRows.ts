import { formatRupiah } from "../../../domain/formatRupiah";
import type { Refund } from "../../../domain/order/orderRecords";
import { type ProductSummary, toProductSummary } from "../../../domain/order/productSummary";

type RefundItem = NonNullable<Refund["items"]>[number];

const areVariantAndParent = (first: RefundItem, second: RefundItem) =>
  first.sku === second.sku && first.product_id !== second.product_id;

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
  return items.flatMap((item) => {
    const { product_id, name, price, qty = 0 } = item;
    const product = findProduct(product_id, "simple");
    if (!product) return [];
    const parentItem = items.find((other) => areVariantAndParent(item, other));
    const parent = findProduct(parentItem?.product_id, "configurable");
    return {
      product: toProductSummary(product, name),
      price: formatRupiah(price),
      quantity: qty,
      productPageId: parent?.id ?? product.id,
    };
  });
}
