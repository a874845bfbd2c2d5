import { getString } from "../../theme/getString";
import { capitalizeWords } from "../capitalizeWords";
import type { Discount } from "../cart/Cart";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { formatRupiah } from "../formatRupiah";
import { OrderHelper } from "./OrderHelper";
import type { Order, OrderItem, Shipment, ShipmentItem, UnsentItem } from "./orderRecords";

export type OrderItemRow = {
  item: OrderItem;
  /** Missing if the back end doesn't send the quantity and it can't be calculated. */
  quantity?: number;
  vouchers: readonly Discount[];
};

/** The part of an order item that is in a shipment, still has to be sent, or was cancelled. */
type OrderPart = UnsentItem & Pick<ShipmentItem, "qty">;

export type OrderSection = {
  title: string;
  rows: readonly OrderItemRow[];
  shipmentSummary?: { shipment: Shipment; count: string; total: string };
};

const getSimpleItems = ({ items }: Order) => (items ?? []).filter(({ product_type }) => product_type === "simple");

function createRowBuilder(order: Order) {
  const helper = new OrderHelper(order);
  return (line: OrderItem, quantity?: number): OrderItemRow => ({
    item: line,
    quantity,
    vouchers: helper.getAppliedVoucherForProduct(line.parent_item_id ?? line.item_id),
  });
}

export function getOrderItemRows(order: Order): OrderItemRow[] {
  const row = createRowBuilder(order);
  return getSimpleItems(order).map((line) => row(line, line.qty_ordered));
}

/**
 * Lists the shipments first, then the items that still have to be sent, then the cancelled ones. A new order has one
 * section.
 */
export function getOrderSections(order: Order): OrderSection[] {
  const { shipments, remainder_item, canceled_order_item } = order.extension_attributes ?? {};
  const lines = getSimpleItems(order);
  const row = createRowBuilder(order);
  const sent = (shipments ?? []).flatMap(({ items }) => items ?? []);
  const parts: OrderPart[] = [...sent, ...(remainder_item ?? []), ...(canceled_order_item ?? [])];
  /**
   * Older shipments don't contain quantities. If only one part of an item lacks its quantity, that part has all the
   * rest.
   */
  const getQuantity = (part: OrderPart) => {
    const line = findOrderItem(lines, part);
    const others = parts.filter((one) => one !== part && findOrderItem(lines, one) === line);
    const left = others.reduce((rest, { qty = Number.NaN }) => rest - qty, line?.qty_ordered ?? 0);
    return part.qty ?? (left > 0 ? left : undefined);
  };
  const toRows = (part: OrderPart) => {
    const line = findOrderItem(lines, part);
    return line ? [row(line, getQuantity(part))] : [];
  };
  const toUnsentSection = (items: readonly UnsentItem[] = []): OrderSection[] => {
    const [first] = items;
    if (!first) return [];
    return [{ title: capitalizeWords(first.item_status_label), rows: items.flatMap(toRows) }];
  };

  const shipmentSections = (shipments ?? []).map((shipment): OrderSection => {
    const items = shipment.items ?? [];
    const total = items.reduce((sum, item) => sum + (item.price ?? 0) * (getQuantity(item) ?? Number.NaN), 0);
    const count = `${getString("totalShipment")} (${shipment.total_qty ?? 0} ${getString("product")})`;
    return {
      title: capitalizeWords(shipment.extension_attributes?.status_label_ind),
      rows: items.flatMap(toRows),
      shipmentSummary: { shipment, count, total: Number.isNaN(total) ? "" : formatRupiah(total) },
    };
  });
  const sections = [...shipmentSections, ...toUnsentSection(remainder_item), ...toUnsentSection(canceled_order_item)];
  return sections.length > 0 ? sections : [{ title: getString("processed"), rows: getOrderItemRows(order) }];
}

/**
 * Shipments and return requests can refer to a variant by the id of its parent. Without the check for a missing `id`,
 * items without a parent would match.
 */
export const matchesItemId = ({ item_id, parent_item_id }: OrderItem, id?: number) =>
  Boolean(id) && [item_id, parent_item_id].includes(id);

/** The SKU alone could find a free gift instead of the same product that was paid for. */
const findOrderItem = (lines: readonly OrderItem[], { order_item_id, sku }: OrderPart) =>
  lines.find((line) => matchesItemId(line, order_item_id)) ?? lines.find((line) => Boolean(sku) && line.sku === sku);

/** The price of a variant is in the order item of its parent. */
export function getOrderItemPrice(line: OrderItem) {
  const { price = 0, original_price = 0, extension_attributes } = line.parent_item ?? line;
  const isGift = getAttributeValue(extension_attributes?.product_info?.custom_attributes, "free_item") === "1";
  const isReduced = price > 0 && original_price > price;
  // Multiplies before dividing, because rounding errors would otherwise add one percent.
  const percent = Math.ceil(((original_price - price) * 100) / original_price);
  return {
    price: formatRupiah(price),
    originalPrice: isReduced ? formatRupiah(original_price) : "",
    discount: isReduced ? `${percent}%` : "",
    isFree: isGift || extension_attributes?.is_free === true,
    /** Gifts have no product screen. */
    isGift,
  };
}
