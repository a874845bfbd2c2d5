import { matchesItemId } from "../../../domain/order/orderItems";
import type { Order } from "../../../domain/order/orderRecords";
import { mergeProductSummaries, type ProductSummary, summarizeOrderItem } from "../../../domain/order/productSummary";
import type { SavedReturnRequest } from "../../../domain/order/returnRequest";

/** Lists what the shopper returns. The response only contains ids, so the details come from the items of the order. */
export function getReturnedProducts(
  { items, itemsOrder }: SavedReturnRequest["returnForm"],
  order: Order,
): { product: ProductSummary; quantity: number }[] {
  // `itemsOrder` and `order.items` describe the same products, but each can lack some of the details.
  const orderItems = [...itemsOrder, ...(order.items ?? [])];
  return (items ?? []).flatMap(({ order_item_id, qty_requested }) => {
    const matchingItems = orderItems.filter((item) => matchesItemId(item, order_item_id));
    if (matchingItems.length === 0) return [];
    const product = mergeProductSummaries(...matchingItems.map(summarizeOrderItem));
    return { product, quantity: qty_requested ?? 0 };
  });
}
