import {
  type Answer,
  type Answers,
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
import { addItem, newCart } from "../cart/carts.ts";
import { backEndTime } from "../catalog/productRecord.ts";
import { orderById, orderGroups, setStatus } from "./orders.ts";

const returnGroups = [
  { status: "Menunggu Konfirmasi", status_filter: ["pending"] },
  { status: "Diproses", status_filter: ["authorized", "received"] },
  { status: "Selesai", status_filter: ["closed"] },
];

const sameEmail = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** A guest proves an order with its e-mail address; links to an order just placed come without one. */
const guestOrder: Answer = ({ shop, query }) => {
  const name = textOf(query.order_id);
  const email = textOf(query.email);
  const order = shop.orders.find((one) => one.increment_id === name || String(one.entity_id) === name);
  const own = order && (email ? sameEmail(order.customer_email, email) : order.customer_id === undefined);
  return own ? order : {};
};

export const orderAnswers = {
  OrderListing: (call) => {
    if (call.params.scope !== "mine") return pageOf([], call.query);
    const { id } = signedIn(call);
    const statuses = filterValues(call.query, "status");
    const own = call.shop.orders.filter(({ customer_id }) => customer_id === id);
    return pageOf(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, call.query);
  },
  CustomerOrderDetail: (call) => {
    const { id } = signedIn(call);
    const order = orderById(call.shop, numberOf(call.params.orderId));
    if (order?.customer_id !== id) throw new Refusal(404, "Pesanan tidak ditemukan.");
    return order;
  },
  GuestOrderDetail: guestOrder,
  GuestOrderDetail_Old: guestOrder,
  getOrderGroupsStatus: (call) => {
    const { id } = signedIn(call);
    const own = call.shop.orders.filter(({ customer_id }) => customer_id === id);
    return orderGroups.map((group) => ({
      ...group,
      total_count: own.filter(({ status }) => group.status_filter.includes(status)).length,
    }));
  },
  ReOrder: (call) => {
    const order = orderById(call.shop, numberOf(call.params.orderId));
    if (!order) throw new Refusal(404, "Pesanan tidak ditemukan.");
    const { shop, member } = call;
    const cart = (member && shop.carts.find(({ memberId }) => memberId === member.id)) ?? newCart(shop, member?.id);
    for (const { sku, qty_ordered } of order.items) addItem(cart, { sku, qty: qty_ordered }, shop);
    return cart.id;
  },
  addConfirmationPayment: (call) => {
    signedIn(call);
    const sent = fieldsOf(call.body.bankTransferInformation);
    const order = orderById(call.shop, numberOf(sent.order_id));
    if (!order) throw new Refusal(404, "Pesanan tidak ditemukan.");
    order.extension_attributes.payment_additional_info.push({
      key: "payment_confirmation",
      value: JSON.stringify(sent),
    });
    setStatus(order, "payment_review");
    return true;
  },

  CreateFormReturnRefund: ({ shop, body }) => {
    const sent = fieldsOf(body.rmaDataObject);
    const order = orderById(shop, numberOf(sent.order_id));
    if (!order) throw new Refusal(404, "Pesanan tidak ditemukan.");
    const items = listOf(sent.items).filter(isFields);
    const made = {
      ...sent,
      entity_id: shop.nextId(),
      customer_id: order.customer_id,
      order_id: order.entity_id,
      order_increment_id: order.increment_id,
      status: "pending",
      date_requested: backEndTime(Date.now()),
      items: items.map((item) => {
        const id = numberOf(item.order_item_id);
        const bought = order.items.find((one) => one.item_id === id || one.parent_item_id === id) ?? order.items[0];
        return { ...item, extension_attributes: { product: bought?.extension_attributes.product_info } };
      }),
    };
    shop.returns.unshift(made);
    return made;
  },
  ReturnOrderListing: (call) => {
    const { id } = signedIn(call);
    const statuses = filterValues(call.query, "status");
    const own = call.shop.returns.filter(({ customer_id }) => customer_id === id);
    return pageOf(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, call.query);
  },
  RmaReturnsGroupsStatus: (call) => {
    const { id } = signedIn(call);
    const own = call.shop.returns.filter(({ customer_id }) => customer_id === id);
    return returnGroups.map((group) => ({
      ...group,
      total_count: own.filter(({ status }) => group.status_filter.includes(status)).length,
    }));
  },
  getQuantityRefundProduct: ({ shop, params }) => {
    const id = numberOf(params.orderItemId);
    const items = shop.orders.flatMap((order) => order.items);
    return items.find((item) => item.item_id === id || item.parent_item_id === id)?.qty_ordered ?? 0;
  },
  OrderListingRefunds: (call) => {
    const { id } = signedIn(call);
    return pageOf(
      call.shop.refunds.filter(({ customer_id }) => customer_id === id),
      call.query,
    );
  },
} satisfies Answers;
