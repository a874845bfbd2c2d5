import { isPickup } from "../cart/totals.ts";
import { formatBackEndTime } from "../catalog/productRecord.ts";
import type { JsonObject, Order, OrderItem } from "../records.ts";
import { getOrderedItems, getOrderItemId } from "./orderRecord.ts";
import { type OrderStatus, orderStatusLabels } from "./statuses.ts";

const hour = 3_600_000;

export const formatJakartaTime = (time: number) => formatBackEndTime(time + 7 * hour);

const courierSteps: [label: string, text: string][] = [
  ["Diterima kurir", "Paket diterima di gudang Kelvanti, Cikarang"],
  ["Dalam perjalanan", "Paket meninggalkan pusat sortir Jakarta"],
  ["Tiba di kota tujuan", "Paket tiba di pusat sortir kota tujuan"],
  ["Sedang diantar", "Kurir menuju alamatmu"],
  ["Terkirim", "Paket diterima. Terima kasih sudah berbelanja!"],
];

/** How many of the courier's steps are completed in each status of an order. */
const completedSteps: Partial<Record<OrderStatus, number>> = { shipped: 2, delivering: 4, complete: 5, closed: 5 };

export const getOrderTime = ({ created_at }: Order) => Date.parse(`${created_at.replace(" ", "T")}Z`);

type ShippedItem = { item: OrderItem; qty: number };

function createShipment(order: Order, number: number, steps: number, content: ShippedItem[]): JsonObject {
  const start = getOrderTime(order) + (5 + number * 2) * hour;
  const name = `${order.increment_id}${number > 0 ? `-${number + 1}` : ""}`;
  return {
    entity_id: order.entity_id * 10 + number,
    increment_id: `SH${name}`,
    total_qty: content.reduce((sum, { qty }) => sum + qty, 0),
    items: content.map(({ item, qty }) => ({
      sku: item.sku,
      order_item_id: getOrderItemId(item),
      item_id: item.item_id,
      price: item.price,
      qty,
    })),
    tracks: [{ track_number: `KLV${name}`, title: "Kurir Kelvanti" }],
    comments: courierSteps.slice(0, steps).map(([status_label, comment], index) => ({
      comment,
      created_at: formatBackEndTime(start + index * 9 * hour),
      extension_attributes: { status_label, time: formatJakartaTime(start + index * 9 * hour) },
    })),
    extension_attributes: { status_label_ind: orderStatusLabels[order.status].toLowerCase() },
  };
}

/** Large orders are split into two shipments. Orders that are collected in a store have none. */
export function createShipments(order: Order): JsonObject[] {
  const { status, extension_attributes: details } = order;
  const steps = completedSteps[status];
  const isCollected = details.shipping_assignments.some(({ shipping }) => isPickup(shipping.method));
  if (!steps || isCollected) return [];
  const items = getOrderedItems(order);
  const all = items.map((item) => ({ item, qty: item.qty_ordered }));
  const [first] = all;
  if (!first || first.qty < 2 || items.reduce((sum, { qty_ordered }) => sum + qty_ordered, 0) < 5) {
    return [createShipment(order, 0, steps, all)];
  }
  const rest = all.map((content) => (content === first ? { ...content, qty: content.qty - 1 } : content));
  return [
    createShipment(order, 0, steps, [{ ...first, qty: 1 }]),
    createShipment(order, 1, Math.max(1, steps - 1), rest),
  ];
}
