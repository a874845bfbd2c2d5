import { getTotalQuantity } from "../cart/carts.ts";
import { isPickupMethod } from "../cart/totals.ts";
import type { JsonObject, Order, OrderItem } from "../records.ts";
import { formatInJakartaTime, formatUtcTime, hour, parseUtcTime } from "../time.ts";
import { getParentOrOwnItemId, getSimpleOrderItems } from "./orderRecord.ts";
import { type OrderStatus, orderStatusLabels } from "./statuses.ts";

const courierSteps: [label: string, text: string][] = [
  ["Diterima kurir", "Paket diterima di gudang Kelvanti, Cikarang"],
  ["Dalam perjalanan", "Paket meninggalkan pusat sortir Jakarta"],
  ["Tiba di kota tujuan", "Paket tiba di pusat sortir kota tujuan"],
  ["Sedang diantar", "Kurir menuju alamatmu"],
  ["Terkirim", "Paket diterima. Terima kasih sudah berbelanja!"],
];

const completedStepCounts: Partial<Record<OrderStatus, number>> = { shipped: 2, delivering: 4, complete: 5, closed: 5 };

type ShippedItem = OrderItem & { qty: number };

/** `index` is 0 for the first shipment of the order. The second one is sent later, and is one step behind. */
function createShipment(order: Order, items: ShippedItem[], index: number): JsonObject {
  const stepCount = (completedStepCounts[order.status] ?? 0) - index;
  const shippedAt = parseUtcTime(order.created_at) + (5 + index * 2) * hour;
  const getStepTime = (step: number) => shippedAt + step * 9 * hour;
  const number = index === 0 ? order.increment_id : `${order.increment_id}-${index + 1}`;
  return {
    entity_id: order.entity_id * 10 + index,
    increment_id: `SH${number}`,
    total_qty: getTotalQuantity(items),
    items: items.map((item) => ({
      sku: item.sku,
      order_item_id: getParentOrOwnItemId(item),
      price: (item.parent_item ?? item).price,
      qty: item.qty,
    })),
    tracks: [{ track_number: `KLV${number}`, title: "Kurir Kelvanti" }],
    comments: courierSteps.slice(0, stepCount).map(([status_label, comment], step) => ({
      comment,
      created_at: formatUtcTime(getStepTime(step)),
      extension_attributes: { status_label, time: formatInJakartaTime(getStepTime(step)) },
    })),
    extension_attributes: { status_label_ind: orderStatusLabels[order.status].toLowerCase() },
  };
}

/** Large orders are split into two shipments. Orders that are picked up in a store have none. */
export function createShipments(order: Order): JsonObject[] {
  const isPickedUp = order.extension_attributes.shipping_assignments.some(({ shipping }) =>
    isPickupMethod(shipping.method),
  );
  if (!completedStepCounts[order.status] || isPickedUp) return [];
  const items = getSimpleOrderItems(order).map((item) => ({ ...item, qty: item.qty_ordered }));
  const [firstItem, ...otherItems] = items;
  const isSplit = firstItem && firstItem.qty >= 2 && getTotalQuantity(items) >= 5;
  const shipments = isSplit
    ? [[{ ...firstItem, qty: 1 }], [{ ...firstItem, qty: firstItem.qty - 1 }, ...otherItems]]
    : [items];
  return shipments.map((shippedItems, index) => createShipment(order, shippedItems, index));
}
