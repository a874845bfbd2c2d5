// Parcels on their way, and what the couriers write about them.

import { isPickup } from "../cart/totals.ts";
import { backEndTime } from "../catalog/productRecord.ts";
import type { Fields, Order, OrderItem } from "../records.ts";
import { lineId, soldLines } from "./orderRecord.ts";
import { type OrderStatus, statusLabels } from "./statuses.ts";

const hour = 3_600_000;

/** Couriers write Western Indonesian Time. */
export const localTime = (time: number) => backEndTime(time + 7 * hour);

const courierSteps: [label: string, text: string][] = [
  ["Diterima kurir", "Paket diterima di gudang Kelvanti, Cikarang"],
  ["Dalam perjalanan", "Paket meninggalkan pusat sortir Jakarta"],
  ["Tiba di kota tujuan", "Paket tiba di pusat sortir kota tujuan"],
  ["Sedang diantar", "Kurir menuju alamatmu"],
  ["Terkirim", "Paket diterima. Terima kasih sudah berbelanja!"],
];

/** How many steps a parcel has behind it. */
const stepsDone: Partial<Record<OrderStatus, number>> = { shipped: 2, delivering: 4, complete: 5, closed: 5 };

export const startOf = ({ created_at }: Order) => Date.parse(`${created_at.replace(" ", "T")}Z`);

type Content = { item: OrderItem; qty: number };

function parcel(order: Order, number: number, steps: number, content: Content[]): Fields {
  const start = startOf(order) + (5 + number * 2) * hour;
  const name = `${order.increment_id}${number > 0 ? `-${number + 1}` : ""}`;
  return {
    entity_id: order.entity_id * 10 + number,
    increment_id: `SH${name}`,
    total_qty: content.reduce((sum, { qty }) => sum + qty, 0),
    items: content.map(({ item, qty }) => ({
      sku: item.sku,
      order_item_id: lineId(item),
      item_id: item.item_id,
      price: item.price,
      qty,
    })),
    tracks: [{ track_number: `KLV${name}`, title: "Kurir Kelvanti" }],
    comments: courierSteps.slice(0, steps).map(([status_label, comment], place) => ({
      comment,
      created_at: backEndTime(start + place * 9 * hour),
      extension_attributes: { status_label, time: localTime(start + place * 9 * hour) },
    })),
    extension_attributes: { status_label_ind: statusLabels[order.status].toLowerCase() },
  };
}

/** Five pieces or more travel in two parcels; what waits in a store travels in none. */
export function shipmentsOf(order: Order): Fields[] {
  const { status, extension_attributes: details } = order;
  const steps = stepsDone[status];
  const isCollected = details.shipping_assignments.some(({ shipping }) => isPickup(shipping.method));
  if (!steps || isCollected) return [];
  const lines = soldLines(order);
  const all = lines.map((item) => ({ item, qty: item.qty_ordered }));
  const [first] = all;
  if (!first || first.qty < 2 || lines.reduce((sum, { qty_ordered }) => sum + qty_ordered, 0) < 5) {
    return [parcel(order, 0, steps, all)];
  }
  const rest = all.map((content) => (content === first ? { ...content, qty: content.qty - 1 } : content));
  return [parcel(order, 0, steps, [{ ...first, qty: 1 }]), parcel(order, 1, Math.max(1, steps - 1), rest)];
}
