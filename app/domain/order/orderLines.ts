// How an order's lines are laid out on its page.

import { getString } from "../../theme/getString";
import { capitalized } from "../capitalized";
import type { Discount } from "../cart/Cart";
import { attributeValue } from "../catalog/attributeValue";
import { rupiah } from "../rupiah";
import { OrderHelper } from "./OrderHelper";
import type { Order, OrderItem, Shipment, ShipmentItem, UnsentItem } from "./orderRecords";

export type OrderRow = { line: OrderItem; quantity: number; vouchers: readonly Discount[] };

export type OrderSection = {
  title: string;
  rows: readonly OrderRow[];
  /** For a section that is a parcel. */
  parcel?: { shipment: Shipment; count: string; total: string };
};

const simpleLines = ({ items }: Order) => (items ?? []).filter(({ product_type }) => product_type === "simple");

function rowMaker(order: Order) {
  const helper = new OrderHelper(order);
  return (line: OrderItem, quantity = line.qty_ordered ?? 0): OrderRow => ({
    line,
    quantity,
    vouchers: helper.getAppliedVoucherForProduct(line.parent_item_id ?? line.item_id),
  });
}

/** All that was ordered, each article once. */
export function orderRows(order: Order): OrderRow[] {
  const row = rowMaker(order);
  return simpleLines(order).map((line) => row(line));
}

/** Parcels first, then what is still to be sent, then what was cancelled. A new order is one section. */
export function orderSections(order: Order): OrderSection[] {
  const { shipments, remainder_item, canceled_order_item } = order.extension_attributes ?? {};
  const lines = simpleLines(order);
  const row = rowMaker(order);
  const rowOf = (named: ShipmentItem | UnsentItem, quantity?: number) => {
    const line = findLine(lines, named);
    return line ? [row(line, quantity)] : [];
  };
  const isOneParcel = shipments?.length === 1;
  /** Older parcels don't tell how many pieces they hold: a single one holds them all. */
  const piecesOf = (item: ShipmentItem) => item.qty ?? (isOneParcel ? findLine(lines, item)?.qty_ordered : undefined);
  const sent = (shipments ?? []).flatMap(({ items }) => items ?? []);
  /** What the parcels leave of a line. Without a sensible number all of it. */
  const piecesLeft = (item: UnsentItem) => {
    const line = findLine(lines, item);
    const ofLine = sent.filter((one) => findLine(lines, one) === line);
    const left = ofLine.reduce((rest, one) => rest - (piecesOf(one) ?? 0), line?.qty_ordered ?? 0);
    return left > 0 ? left : undefined;
  };
  const unsent = (items: readonly UnsentItem[] = []): OrderSection[] => {
    const [first] = items;
    if (!first) return [];
    const rows = items.flatMap((item) => rowOf(item, piecesLeft(item)));
    return [{ title: capitalized(first.item_status_label), rows }];
  };

  const parcels = (shipments ?? []).map((shipment): OrderSection => {
    const items = shipment.items ?? [];
    const total = items.reduce((sum, item) => sum + (item.price ?? 0) * (piecesOf(item) ?? 1), 0);
    const count = `${getString("totalShipment")} (${shipment.total_qty ?? 0} ${getString("product")})`;
    return {
      title: capitalized(shipment.extension_attributes?.status_label_ind),
      rows: items.flatMap((item) => rowOf(item, piecesOf(item))),
      parcel: { shipment, count, total: rupiah(total) },
    };
  });
  const sections = [...parcels, ...unsent(remainder_item), ...unsent(canceled_order_item)];
  return sections.length > 0 ? sections : [{ title: getString("processed"), rows: orderRows(order) }];
}

/** Parcels and returns may name a variant by its product's line. A line without a product above it has no number for it. */
export const isMeant = ({ item_id, parent_item_id }: OrderItem, lineId?: number) =>
  Boolean(lineId) && [item_id, parent_item_id].includes(lineId);

/** The article number alone would take a free gift for the same article that was paid for. */
const findLine = (lines: readonly OrderItem[], { order_item_id, sku }: ShipmentItem | UnsentItem) =>
  lines.find((line) => isMeant(line, order_item_id)) ?? lines.find((line) => Boolean(sku) && line.sku === sku);

/** Variants are priced by their parent's line. */
export function linePrice(line: OrderItem) {
  const { price = 0, original_price = 0, extension_attributes } = line.parent_item ?? line;
  const isGift = attributeValue(extension_attributes?.product_info?.custom_attributes, "free_item") === "1";
  const isReduced = price > 0 && original_price > price;
  // Whole rupiah are multiplied before they are divided: a rounding error would count as a percent more.
  const percent = Math.ceil(((original_price - price) * 100) / original_price);
  return {
    price: rupiah(price),
    before: isReduced ? rupiah(original_price) : "",
    discount: isReduced ? `${percent}%` : "",
    isFree: isGift || extension_attributes?.is_free === true,
    /** Gifts have no page of their own. */
    isGift,
  };
}
