// Lets tests change what the shop keeps, where a shopper can't: orders move on, brands become many.

import type { FastifyInstance } from "fastify";
import { fieldsOf, numberOf, Refusal, textOf } from "./answer.ts";
import { cancelOrder, setStatus } from "./orders/orders.ts";
import { type OrderStatus, statusLabels } from "./orders/statuses.ts";
import type { Shop } from "./records.ts";

const isStatus = (status: string): status is OrderStatus => status in statusLabels;

export function addShopControl(server: FastifyInstance, shopNow: () => Shop) {
  /** Takes `{order, status}`: the order's id or number, the newest one when it is left out. "processing" is paid. */
  server.post("/_control/order", (request) => {
    const { order: name, status: wanted = "processing" } = fieldsOf(request.body);
    const status = textOf(wanted);
    if (!isStatus(status)) throw new Refusal(400, `No order can be ${status}.`);
    const { orders } = shopNow();
    const isMeant = ({ entity_id, increment_id }: (typeof orders)[number]) =>
      [String(entity_id), increment_id].includes(textOf(name));
    const order = name === undefined ? orders[0] : orders.find(isMeant);
    if (!order) throw new Refusal(404, "There is no such order.");
    if (status === "canceled") cancelOrder(shopNow(), order);
    else setStatus(order, status);
    return { entity_id: order.entity_id, increment_id: order.increment_id, status };
  });

  /** Takes `{rise}`: each piece in the carts costs so much more from then on. */
  server.post("/_control/price", (request) => {
    const rise = numberOf(fieldsOf(request.body).rise);
    for (const line of shopNow().carts.flatMap(({ lines }) => lines)) {
      const { price, finalPrice } = line.product;
      // A copy, since the catalogue belongs to all shops that run side by side.
      line.product = { ...line.product, price: price + rise, finalPrice: finalPrice + rise };
    }
    return true;
  });

  /** Takes `{count}`: so many brands are on offer from then on. */
  server.post("/_control/brands", (request) => {
    shopNow().brandCount = numberOf(fieldsOf(request.body).count);
    return true;
  });
}
