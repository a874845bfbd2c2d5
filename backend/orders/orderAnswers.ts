import {
  type Answer,
  type Answers,
  type Call,
  fieldsOf,
  filterValues,
  isFields,
  listOf,
  numberOf,
  pageOf,
  Refusal,
  signedIn,
  textOf,
} from "../answer.ts";
import { bringLine, newCart } from "../cart/carts.ts";
import { productBySku, variantBySku } from "../catalog/products.ts";
import type { Order, Shop } from "../records.ts";
import { lineId, soldLines } from "./orderRecord.ts";
import { makeReturn, orderById, sameEmail, setStatus } from "./orders.ts";
import { countGroups, orderGroups, returnGroups } from "./statuses.ts";

/** A guest proves an order with its e-mail address. */
const guestOrder: Answer = ({ shop, query }) => {
  const name = textOf(query.order_id);
  const email = textOf(query.email);
  const order = shop.orders.find((one) => one.increment_id === name || String(one.entity_id) === name);
  return order && sameEmail(order.customer_email, email) ? order : {};
};

/** Who can name an order has read it before, as its member or by its e-mail address. Another member's stays closed. */
function orderInHand({ shop, member }: Call, id: unknown): Order {
  const order = orderById(shop, numberOf(id));
  if (!order || (member && ![null, member.id].includes(order.customer_id))) {
    throw new Refusal(404, "Pesanan tidak ditemukan.");
  }
  return order;
}

/** How many pieces of an order's line can still be sent back. */
function returnable({ orders, returns }: Shop, id: number): number {
  const item = orders.flatMap(soldLines).find((one) => one.item_id === id || lineId(one) === id);
  if (!item) return 0;
  const asked = returns
    .filter(({ status }) => !["rejected", "denied"].includes(status))
    .flatMap(({ items }) => items)
    .filter(({ order_item_id }) => [item.item_id, lineId(item)].includes(numberOf(order_item_id)));
  return item.qty_ordered - asked.reduce((sum, { qty_requested }) => sum + numberOf(qty_requested), 0);
}

export const orderAnswers = {
  OrderListing: (call) => {
    if (call.params.scope !== "mine") return pageOf([], call.query);
    const { id } = signedIn(call);
    const statuses = filterValues(call.query, "status");
    const own = call.shop.orders.filter(({ customer_id }) => customer_id === id);
    return pageOf(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, call.query);
  },
  CustomerOrderDetail: (call) => {
    const order = orderInHand(call, call.params.orderId);
    // By its number alone nobody reads a guest's.
    if (order.customer_id === null) throw new Refusal(404, "Pesanan tidak ditemukan.");
    return order;
  },
  GuestOrderDetail: guestOrder,
  GuestOrderDetail_Old: guestOrder,
  getOrderGroupsStatus: (call) => {
    const { id } = signedIn(call);
    const own = call.shop.orders.filter(({ customer_id }) => customer_id === id);
    return countGroups(orderGroups, own);
  },
  ReOrder: (call) => {
    const order = orderInHand(call, call.params.orderId);
    const { shop, member } = call;
    const cart = (member && shop.carts.find(({ memberId }) => memberId === member.id)) ?? newCart(shop, member?.id);
    for (const { sku, qty_ordered } of soldLines(order)) {
      const product = productBySku(sku);
      if (product) bringLine(cart, { product, variant: variantBySku(sku), qty: qty_ordered }, shop);
    }
    return cart.id;
  },
  addConfirmationPayment: (call) => {
    const sent = fieldsOf(call.body.bankTransferInformation);
    const order = orderInHand(call, sent.order_id);
    order.extension_attributes.payment_additional_info.push({
      key: "payment_confirmation",
      value: JSON.stringify(sent),
    });
    setStatus(order, "payment_review");
    return true;
  },

  CreateFormReturnRefund: (call) => {
    const { shop } = call;
    const sent = fieldsOf(call.body.rmaDataObject);
    const order = orderInHand(call, sent.order_id);
    const lines = listOf(sent.items)
      .filter(isFields)
      .map((fields) => ({ id: numberOf(fields.order_item_id), fields }));
    const isTooMuch = lines.some(({ id, fields }) => numberOf(fields.qty_requested) > returnable(shop, id));
    if (isTooMuch) throw new Refusal(400, "Jumlah yang diajukan melebihi yang dapat dikembalikan.");
    const made = makeReturn(shop, order, sent, lines);
    shop.returns.unshift(made);
    order.extension_attributes.can_show_create_rma = soldLines(order).some((one) => returnable(shop, lineId(one)) > 0);
    return made;
  },
  ReturnOrderListing: (call) => {
    const { id } = signedIn(call);
    const statuses = filterValues(call.query, "status");
    const own = call.shop.returns
      .filter(({ customer_id }) => customer_id === id)
      .sort((one, other) => textOf(other.date_requested).localeCompare(textOf(one.date_requested)));
    return pageOf(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, call.query);
  },
  RmaReturnsGroupsStatus: (call) => {
    const { id } = signedIn(call);
    const own = call.shop.returns.filter(({ customer_id }) => customer_id === id);
    return countGroups(returnGroups, own);
  },
  getQuantityRefundProduct: ({ shop, params }) => returnable(shop, numberOf(params.orderItemId)),
  OrderListingRefunds: (call) => {
    const { id } = signedIn(call);
    return pageOf(
      call.shop.refunds.filter(({ customer_id }) => customer_id === id),
      call.query,
    );
  },
} satisfies Answers;
