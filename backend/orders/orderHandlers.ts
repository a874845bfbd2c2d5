import { addItemUpToStock, createCart } from "../cart/carts.ts";
import { findProductBySku, findVariantBySku } from "../catalog/products.ts";
import {
  getFilterValues,
  type Handler,
  type HandlerRequest,
  type Handlers,
  isJsonObject,
  paginate,
  RequestError,
  requireMember,
  toArray,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import type { Order, Shop } from "../records.ts";
import { getOrderedItems, getOrderItemId } from "./orderRecord.ts";
import { createReturnRequest, findOrderById, isSameEmail, setOrderStatus } from "./orders.ts";
import { countByStatusGroup, orderStatusGroups, returnStatusGroups } from "./statuses.ts";

/** Guests must enter the e-mail address of the order. If it is wrong, the response is empty. */
const getGuestOrder: Handler = ({ shop, query }) => {
  const name = toText(query.order_id);
  const email = toText(query.email);
  const order = shop.orders.find((one) => one.increment_id === name || String(one.entity_id) === name);
  return order && isSameEmail(order.customer_email, email) ? order : {};
};

/** Members can't access orders of other members. Requests of guests prove nothing, so any order id is accepted. */
function getAccessibleOrder({ shop, member }: HandlerRequest, id: unknown): Order {
  const order = findOrderById(shop, toNumber(id));
  if (!order || (member && ![null, member.id].includes(order.customer_id))) {
    throw new RequestError(404, "Pesanan tidak ditemukan.");
  }
  return order;
}

function getReturnableQuantity({ orders, returnRequests }: Shop, id: number): number {
  const item = orders.flatMap(getOrderedItems).find((one) => one.item_id === id || getOrderItemId(one) === id);
  if (!item) return 0;
  const returnedItems = returnRequests
    .filter(({ status }) => !["rejected", "denied"].includes(status))
    .flatMap(({ items }) => items)
    .filter(({ order_item_id }) => [item.item_id, getOrderItemId(item)].includes(toNumber(order_item_id)));
  return item.qty_ordered - returnedItems.reduce((sum, { qty_requested }) => sum + toNumber(qty_requested), 0);
}

export const orderHandlers = {
  OrderListing: (request) => {
    if (request.params.scope !== "mine") return paginate([], request.query);
    const { id } = requireMember(request);
    const statuses = getFilterValues(request.query, "status");
    const own = request.shop.orders.filter(({ customer_id }) => customer_id === id);
    return paginate(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, request.query);
  },
  CustomerOrderDetail: (request) => {
    const order = getAccessibleOrder(request, request.params.orderId);
    // Guest orders can only be read with their e-mail address: see `getGuestOrder`.
    if (order.customer_id === null) throw new RequestError(404, "Pesanan tidak ditemukan.");
    return order;
  },
  GuestOrderDetail: getGuestOrder,
  GuestOrderDetail_Old: getGuestOrder,
  getOrderGroupsStatus: (request) => {
    const { id } = requireMember(request);
    const own = request.shop.orders.filter(({ customer_id }) => customer_id === id);
    return countByStatusGroup(orderStatusGroups, own);
  },
  ReOrder: (request) => {
    const order = getAccessibleOrder(request, request.params.orderId);
    const { shop, member } = request;
    const cart = (member && shop.carts.find(({ memberId }) => memberId === member.id)) ?? createCart(shop, member?.id);
    for (const { sku, qty_ordered } of getOrderedItems(order)) {
      const product = findProductBySku(sku);
      if (product) addItemUpToStock(cart, { product, variant: findVariantBySku(sku), qty: qty_ordered }, shop);
    }
    return cart.id;
  },
  addConfirmationPayment: (request) => {
    const sent = toJsonObject(request.body.bankTransferInformation);
    const order = getAccessibleOrder(request, sent.order_id);
    order.extension_attributes.payment_additional_info.push({
      key: "payment_confirmation",
      value: JSON.stringify(sent),
    });
    setOrderStatus(order, "payment_review");
    return true;
  },

  CreateFormReturnRefund: (request) => {
    const { shop } = request;
    const sent = toJsonObject(request.body.rmaDataObject);
    const order = getAccessibleOrder(request, sent.order_id);
    const items = toArray(sent.items)
      .filter(isJsonObject)
      .map((fields) => ({ id: toNumber(fields.order_item_id), fields }));
    const isTooMuch = items.some(({ id, fields }) => toNumber(fields.qty_requested) > getReturnableQuantity(shop, id));
    if (isTooMuch) throw new RequestError(400, "Jumlah yang diajukan melebihi yang dapat dikembalikan.");
    const made = createReturnRequest(shop, order, sent, items);
    shop.returnRequests.unshift(made);
    order.extension_attributes.can_show_create_rma = getOrderedItems(order).some(
      (one) => getReturnableQuantity(shop, getOrderItemId(one)) > 0,
    );
    return made;
  },
  ReturnOrderListing: (request) => {
    const { id } = requireMember(request);
    const statuses = getFilterValues(request.query, "status");
    const own = request.shop.returnRequests
      .filter(({ customer_id }) => customer_id === id)
      .sort((one, other) => toText(other.date_requested).localeCompare(toText(one.date_requested)));
    return paginate(statuses ? own.filter(({ status }) => statuses.includes(status)) : own, request.query);
  },
  RmaReturnsGroupsStatus: (request) => {
    const { id } = requireMember(request);
    const own = request.shop.returnRequests.filter(({ customer_id }) => customer_id === id);
    return countByStatusGroup(returnStatusGroups, own);
  },
  getQuantityRefundProduct: ({ shop, params }) => getReturnableQuantity(shop, toNumber(params.orderItemId)),
  OrderListingRefunds: (request) => {
    const { id } = requireMember(request);
    return paginate(
      request.shop.refunds.filter(({ customer_id }) => customer_id === id),
      request.query,
    );
  },
} satisfies Handlers;
