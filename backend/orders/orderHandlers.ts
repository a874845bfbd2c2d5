import { addItemUpToStock, createCart, getOrCreateMemberCart } from "../cart/carts.ts";
import { findProductBySku, findVariantBySku } from "../catalog/products.ts";
import {
  getFilterValues,
  type Handler,
  type HandlerRequest,
  type Handlers,
  paginate,
  RequestError,
  requireMember,
  toArray,
  toJsonObject,
  toNumber,
  toText,
} from "../handler.ts";
import type { Member, Order, Shop } from "../records.ts";
import { findOrderItem, getParentOrOwnItemId, getSimpleOrderItems, matchesItemId } from "./orderRecord.ts";
import { createReturnRequest, findOrderById, isSameEmail, setOrderStatus } from "./orders.ts";
import { countByStatusGroup, orderStatusGroups, returnStatusGroups } from "./statuses.ts";

/** Guests must enter the e-mail address of the order. If the address is wrong, the response is empty. */
const getGuestOrder: Handler = ({ shop, query }) => {
  const id = toText(query.order_id);
  const order = shop.orders.find(({ increment_id, entity_id }) => increment_id === id || String(entity_id) === id);
  return order && isSameEmail(order.customer_email, toText(query.email)) ? order : {};
};

/** Members can't access orders of other members. Guests have no token to check, so they can access any order. */
function getAccessibleOrder({ shop, member }: HandlerRequest, id: unknown): Order {
  const order = findOrderById(shop, toNumber(id));
  const belongsToAnotherMember = member && order && order.customer_id !== null && order.customer_id !== member.id;
  if (!order || belongsToAnotherMember) throw new RequestError(404, "Pesanan tidak ditemukan.");
  return order;
}

function getReturnableQuantity({ orders, returnRequests }: Shop, orderItemId: number): number {
  const item = findOrderItem(orders.flatMap(getSimpleOrderItems), orderItemId);
  if (!item) return 0;
  const returnedQuantity = returnRequests
    .filter(({ status }) => !["rejected", "denied"].includes(status))
    .flatMap(({ items }) => items)
    .filter(({ order_item_id }) => matchesItemId(item, toNumber(order_item_id)))
    .reduce((sum, { qty_requested }) => sum + toNumber(qty_requested), 0);
  return item.qty_ordered - returnedQuantity;
}

const findMemberRecords = <Item extends { customer_id: number | null }>(records: Item[], { id }: Member) =>
  records.filter(({ customer_id }) => customer_id === id);

function filterByStatus<Item extends { status: string }>(records: Item[], query: Record<string, string>) {
  const statuses = getFilterValues(query, "status");
  return statuses ? records.filter(({ status }) => statuses.includes(status)) : records;
}

export const orderHandlers = {
  OrderListing: (request) => {
    const { shop, params, query } = request;
    if (params.scope === "guest") return paginate([], query);
    const memberOrders = findMemberRecords(shop.orders, requireMember(request));
    return paginate(filterByStatus(memberOrders, query), query);
  },
  CustomerOrderDetail: (request) => {
    const order = getAccessibleOrder(request, request.params.orderId);
    // Reject guest orders here, because they require an e-mail address, which only `getGuestOrder` checks.
    if (order.customer_id === null) throw new RequestError(404, "Pesanan tidak ditemukan.");
    return order;
  },
  GuestOrderDetail: getGuestOrder,
  GuestOrderDetail_Old: getGuestOrder,
  getOrderGroupsStatus: (request) =>
    countByStatusGroup(orderStatusGroups, findMemberRecords(request.shop.orders, requireMember(request))),
  ReOrder: (request) => {
    const order = getAccessibleOrder(request, request.params.orderId);
    const { shop, member } = request;
    const cart = member ? getOrCreateMemberCart(shop, member) : createCart(shop);
    for (const { sku, qty_ordered } of getSimpleOrderItems(order)) {
      const product = findProductBySku(sku);
      if (product) addItemUpToStock(cart, { product, variant: findVariantBySku(sku), qty: qty_ordered }, shop);
    }
    return cart.id;
  },
  addConfirmationPayment: (request) => {
    const confirmation = toJsonObject(request.body.bankTransferInformation);
    const order = getAccessibleOrder(request, confirmation.order_id);
    order.extension_attributes.payment_additional_info.push({
      key: "payment_confirmation",
      value: JSON.stringify(confirmation),
    });
    setOrderStatus(order, "payment_review");
    return true;
  },

  CreateFormReturnRefund: (request) => {
    const { shop } = request;
    const form = toJsonObject(request.body.rmaDataObject);
    const order = getAccessibleOrder(request, form.order_id);
    const isTooMuch = toArray(form.items)
      .map(toJsonObject)
      .some((item) => toNumber(item.qty_requested) > getReturnableQuantity(shop, toNumber(item.order_item_id)));
    if (isTooMuch) throw new RequestError(400, "Jumlah yang diajukan melebihi yang dapat dikembalikan.");
    const returnRequest = createReturnRequest(shop, order, form);
    shop.returnRequests.unshift(returnRequest);
    order.extension_attributes.can_show_create_rma = getSimpleOrderItems(order).some(
      (item) => getReturnableQuantity(shop, getParentOrOwnItemId(item)) > 0,
    );
    return returnRequest;
  },
  ReturnOrderListing: (request) => {
    const { shop, query } = request;
    const newestFirst = findMemberRecords(shop.returnRequests, requireMember(request)).sort((one, other) =>
      toText(other.date_requested).localeCompare(toText(one.date_requested)),
    );
    return paginate(filterByStatus(newestFirst, query), query);
  },
  RmaReturnsGroupsStatus: (request) =>
    countByStatusGroup(returnStatusGroups, findMemberRecords(request.shop.returnRequests, requireMember(request))),
  getQuantityRefundProduct: ({ shop, params }) => getReturnableQuantity(shop, toNumber(params.orderItemId)),
  OrderListingRefunds: (request) =>
    paginate(findMemberRecords(request.shop.refunds, requireMember(request)), request.query),
} satisfies Handlers;
