import { isMeant } from "../../../domain/order/orderLines";
import type { Order } from "../../../domain/order/orderRecords";
import type { SavedReturn } from "../../../domain/order/returnForm";
import { joinedRow, type RowProduct, rowProductOfLine } from "../../../domain/order/rowProduct";

/** What a saved return sends back. The lines of the order in hand name the products that it doesn't name itself. */
export function returnedRows(
  { items, itemsOrder }: SavedReturn["returnForm"],
  order: Order,
): { product: RowProduct; quantity: number }[] {
  const lines = [...itemsOrder, ...(order.items ?? [])];
  return (items ?? []).flatMap(({ order_item_id, qty_requested }) => {
    const ofProduct = lines.filter((line) => isMeant(line, order_item_id));
    return ofProduct.length > 0
      ? [{ product: joinedRow(...ofProduct.map(rowProductOfLine)), quantity: qty_requested ?? 0 }]
      : [];
  });
}
