// Lets tests change data that shoppers can't change, such as the status of an order.

import type { FastifyInstance } from "fastify";
import { addItemUpToStock } from "./cart/carts.ts";
import { isSoldOut, products } from "./catalog/products.ts";
import { RequestError, toJsonObject, toNumber, toText } from "./handler.ts";
import { cancelOrder, setOrderStatus } from "./orders/orders.ts";
import { type OrderStatus, orderStatusLabels } from "./orders/statuses.ts";
import type { Order, Shop } from "./records.ts";

const isOrderStatus = (status: string): status is OrderStatus => status in orderStatusLabels;

export function addShopControlRoutes(server: FastifyInstance, getShop: () => Shop) {
  server.post("/_control/order", (request) => {
    const { order: requestedId, status: requestedStatus = "processing" } = toJsonObject(request.body);
    const status = toText(requestedStatus);
    if (!isOrderStatus(status)) throw new RequestError(400, `Unknown order status: ${status}`);
    const { orders } = getShop();
    const hasRequestedId = ({ entity_id, increment_id }: Order) =>
      [String(entity_id), increment_id].includes(toText(requestedId));
    const order = requestedId === undefined ? orders[0] : orders.find(hasRequestedId);
    if (!order) throw new RequestError(404, `Unknown order: ${toText(requestedId)}`);
    if (status === "canceled") cancelOrder(getShop(), order);
    else setOrderStatus(order, status);
    return { entity_id: order.entity_id, increment_id: order.increment_id, status };
  });

  server.post("/_control/price", (request) => {
    const rise = toNumber(toJsonObject(request.body).rise);
    for (const item of getShop().carts.flatMap(({ items }) => items)) {
      const { price, finalPrice } = item.product;
      // Change a copy of the product. In the catalogue itself, the new price would remain after a reset.
      item.product = { ...item.product, price: price + rise, finalPrice: finalPrice + rise };
    }
    return true;
  });

  /** Simulates that other shoppers have bought the products in all carts, so that only `left` pieces of each remain. */
  server.post("/_control/stock", (request) => {
    const stock = toNumber(toJsonObject(request.body).left);
    for (const item of getShop().carts.flatMap(({ items }) => items)) {
      item.product = { ...item.product, stock };
      if (item.variant) item.variant = { ...item.variant, stock };
    }
    return true;
  });

  /** Adds a product to all carts that was sold out after the shoppers had chosen it. */
  server.post("/_control/sold-out-item", () => {
    const shop = getShop();
    const product = products.find((candidate) => isSoldOut(candidate) && candidate.variants.length === 0);
    if (!product) throw new RequestError(404, "No product is sold out.");
    for (const cart of shop.carts) addItemUpToStock(cart, { product, qty: 1 }, shop);
    return { name: product.name };
  });

  server.post("/_control/brands", (request) => {
    getShop().minBrandCount = toNumber(toJsonObject(request.body).count);
    return true;
  });
}
