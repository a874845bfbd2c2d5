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
type OrderPart = Pick<ShipmentItem, "order_item_id" | "sku" | "qty">;

export type OrderSection = {
  title: string;
  rows: readonly OrderItemRow[];
  shipmentSummary?: { shipment: Shipment; countLabel: string; total: string };
  /** The items were cancelled, or still have to be sent. */
  isUnsent?: boolean;
};

const createItemRow = (helper: OrderHelper, item: OrderItem, quantity?: number): OrderItemRow => ({
  item,
  quantity,
  vouchers: helper.getAppliedVoucherForProduct(getParentOrOwnItemId(item)),
});

export function getOrderItemRows(order: Order): OrderItemRow[] {
  const helper = new OrderHelper(order);
  return (helper.productSimples ?? []).map((item) => createItemRow(helper, item, item.qty_ordered));
}

export function getOrderSections(order: Order): OrderSection[] {
  const { shipments = [], remainder_item = [], canceled_order_item = [] } = order.extension_attributes ?? {};
  const parts: OrderPart[] = [
    ...shipments.flatMap(({ items }) => items ?? []),
    ...remainder_item,
    ...canceled_order_item,
  ];
  const helper = new OrderHelper(order);
  const orderItems = helper.productSimples ?? [];
  const getQuantity = (part: OrderPart) => part.qty ?? inferQuantityFromOtherParts(part, parts, orderItems);
  const toRows = (part: OrderPart) => {
    const item = findOrderItem(orderItems, part);
    return item ? [createItemRow(helper, item, getQuantity(part))] : [];
  };

  const formatShipmentTotal = (items: readonly ShipmentItem[]) => {
    let total = 0;
    for (const item of items) {
      const quantity = getQuantity(item);
      if (quantity === undefined) return "";
      total += (item.price ?? 0) * quantity;
    }
    return formatRupiah(total);
  };
  const toShipmentSection = (shipment: Shipment): OrderSection => {
    const { items = [], total_qty = 0, extension_attributes } = shipment;
    const countLabel = `${getString("totalShipment")} (${total_qty} ${getString("product")})`;
    return {
      title: capitalizeWords(extension_attributes?.status_label_ind),
      rows: items.flatMap(toRows),
      shipmentSummary: { shipment, countLabel, total: formatShipmentTotal(items) },
    };
  };
  const toUnsentSection = (items: readonly UnsentItem[]): OrderSection => ({
    title: capitalizeWords(items[0]?.item_status_label),
    rows: items.flatMap(toRows),
    isUnsent: true,
  });

  const unsentItemLists = [remainder_item, canceled_order_item].filter((items) => items.length > 0);
  const sections = [...shipments.map(toShipmentSection), ...unsentItemLists.map(toUnsentSection)];
  return sections.length > 0 ? sections : [{ title: getString("processed"), rows: getOrderItemRows(order) }];
}

/**
 * Some parts of an order have no quantity. If 5 shirts were ordered, and a shipment contains 2 of them, this function
 * returns 3 for the part with the others. If several parts lack the quantity, it returns undefined.
 */
function inferQuantityFromOtherParts(part: OrderPart, parts: readonly OrderPart[], orderItems: readonly OrderItem[]) {
  const item = findOrderItem(orderItems, part);
  const otherParts = parts.filter((other) => other !== part && findOrderItem(orderItems, other) === item);
  if (otherParts.some(({ qty }) => qty === undefined)) return undefined;
  const otherQuantity = otherParts.reduce((total, { qty = 0 }) => total + qty, 0);
  const quantity = (item?.qty_ordered ?? 0) - otherQuantity;
  return quantity > 0 ? quantity : undefined;
}

/** Vouchers, shipments and return requests refer to a variant by the id of its parent item. */
export const getParentOrOwnItemId = ({ item_id, parent_item_id }: OrderItem): number => parent_item_id ?? item_id;

/** A missing `id` must not match an item without a parent. */
export const matchesItemId = ({ item_id, parent_item_id }: OrderItem, id?: number) =>
  Boolean(id) && [item_id, parent_item_id].includes(id);

/** Only uses the SKU if no id matches, because a free gift can have the same SKU as a product that was paid for. */
const findOrderItem = (items: readonly OrderItem[], { order_item_id, sku }: OrderPart) =>
  items.find((item) => matchesItemId(item, order_item_id)) ?? items.find((item) => Boolean(sku) && item.sku === sku);

/** A variant has no page and no reviews of its own, so this function returns the id of its parent. */
export const getProductPageId = ({ parent_item, product_id, extension_attributes }: OrderItem) =>
  parent_item?.product_id ?? product_id ?? extension_attributes?.product_info?.id;

/** Returns the ids of products, not of their variants, because a review of one size or colour counts for all of them. */
export const getReviewedProductIds = ({ items = [] }: Order) =>
  items.filter((item) => item.extension_attributes?.is_customer_reviewed).map(getProductPageId);

/** The price of a variant is in the order item of its parent. */
const getPricedItem = (item: OrderItem) => item.parent_item ?? item;

/** Unlike other free items, a gift has no product page. */
const isGiftItem = (item: OrderItem) =>
  getAttributeValue(getPricedItem(item).extension_attributes?.product_info?.custom_attributes, "free_item") === "1";

export const isFreeItem = (item: OrderItem): boolean =>
  isGiftItem(item) || getPricedItem(item).extension_attributes?.is_free === true;

export function formatOrderItemPrice(item: OrderItem) {
  const { price = 0, original_price = 0 } = getPricedItem(item);
  const isGift = isGiftItem(item);
  if (isFreeItem(item)) {
    return { price: getString("freeInOrder"), originalPrice: formatRupiah(price), discount: "", isGift };
  }
  const isReduced = price > 0 && original_price > price;
  if (!isReduced) return { price: formatRupiah(price), originalPrice: "", discount: "", isGift };
  // Multiply before dividing, because a rounding error could otherwise add one percent.
  const percent = Math.ceil(((original_price - price) * 100) / original_price);
  return { price: formatRupiah(price), originalPrice: formatRupiah(original_price), discount: `${percent}%`, isGift };
}
