// Lets tests change what the shop keeps, where a shopper can't: orders move on, brands become many.

import type { FastifyInstance } from "fastify";
import { RequestError, toJsonObject, toNumber, toText } from "./handler.ts";
import { cancelOrder, setOrderStatus } from "./orders/orders.ts";
import { type OrderStatus, orderStatusLabels } from "./orders/statuses.ts";
import type { Shop } from "./records.ts";

const isOrderStatus = (status: string): status is OrderStatus => status in orderStatusLabels;

export function addShopControl(server: FastifyInstance, getShop: () => Shop) {
  /** Takes `{order, status}`: the order's id or number, the newest one when it is left out. "processing" is paid. */
  server.post("/_control/order", (request) => {
    const { order: name, status: wanted = "processing" } = toJsonObject(request.body);
    const status = toText(wanted);
    if (!isOrderStatus(status)) throw new RequestError(400, `No order can be ${status}.`);
    const { orders } = getShop();
    const hasRequestedId = ({ entity_id, increment_id }: (typeof orders)[number]) =>
      [String(entity_id), increment_id].includes(toText(name));
    const order = name === undefined ? orders[0] : orders.find(hasRequestedId);
    if (!order) throw new RequestError(404, "There is no such order.");
    if (status === "canceled") cancelOrder(getShop(), order);
    else setOrderStatus(order, status);
    return { entity_id: order.entity_id, increment_id: order.increment_id, status };
  });

  /** Takes `{rise}`: each piece in the carts costs so much more from then on. */
  server.post("/_control/price", (request) => {
    const rise = toNumber(toJsonObject(request.body).rise);
    for (const item of getShop().carts.flatMap(({ items }) => items)) {
      const { price, finalPrice } = item.product;
      // A copy, since the catalogue belongs to all shops that run side by side.
      item.product = { ...item.product, price: price + rise, finalPrice: finalPrice + rise };
    }
    return true;
  });

  /** Takes `{count}`: so many brands are on offer from then on. */
  server.post("/_control/brands", (request) => {
    getShop().minBrandCount = toNumber(toJsonObject(request.body).count);
    return true;
  });
}
