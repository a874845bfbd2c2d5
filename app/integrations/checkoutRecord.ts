// The order that has left the checkout. The device keeps it until it is paid or given up: a browser's tab goes to the
// payment provider itself, and a phone can end the application meanwhile.

import { MEMORY_GATEWAY } from "../config/storageKeys";
import { SUB_DISTRIC_KEY } from "../domain/member/address";
import type { CheckoutAddress } from "../domain/member/CustomerHelper";
import { StorageGateway } from "../gateway/StorageGateway";
import type { PlacedOrder } from "../routing/routeParams";

const storage = new StorageGateway();
const KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

/** What nobody pays within a day is cancelled. */
const LIFE_MS = 24 * 60 * 60 * 1000;

export type KeptOrder = PlacedOrder & {
  /** The cart that was to become it. Only until the shop has answered with the order's id. */
  cartId?: string;
  /** Whether the order's page stands, or stood: once it was left, the next start doesn't lead there again. */
  stage?: "open" | "left";
  since?: number;
};

/** A device that is full must not end a payment. */
export const keepCheckout = (order: KeptOrder): Promise<void> => inOrder(() => save(order));

const save = (order: KeptOrder) => storage.saveObject(KEY, { ...withoutPerson(order), since: Date.now() });

/** For the order's page, which can lie open below a newer order: that one keeps its place. */
export const keepShownOrder = (order: KeptOrder): Promise<void> =>
  inOrder(async () => {
    if (await isFree(order.orderId)) await save(order);
  });

export async function readCheckout(): Promise<KeptOrder | null> {
  const order = await storage.getObject<KeptOrder>(KEY);
  if (!order?.since || Date.now() - order.since < LIFE_MS) return order;
  await forgetCheckout();
  return null;
}

/** With an order's id only that one. */
export const forgetCheckout = (orderId?: PlacedOrder["orderId"]): Promise<void> =>
  inOrder(async () => {
    if (orderId === undefined || (await isFree(orderId))) await storage.clear(KEY);
  });

/** Whether no other order is kept. */
async function isFree(orderId: PlacedOrder["orderId"]): Promise<boolean> {
  const kept = await storage.getObject<KeptOrder>(KEY);
  return !kept || String(kept.orderId) === String(orderId);
}

let lastChange = Promise.resolve();

/** What is kept right after an order was forgotten must not go with it. */
function inOrder(change: () => Promise<void>): Promise<void> {
  lastChange = lastChange.then(change).catch(() => {});
  return lastChange;
}

/** Neither name, street and phone nor what a saved card or a wallet is paid with. */
function withoutPerson({ checkoutAddress, paymentMethod, ...order }: KeptOrder): KeptOrder {
  return {
    ...order,
    paymentMethod: paymentMethod && { code: paymentMethod.code, title: paymentMethod.title },
    checkoutAddress: checkoutAddress && areaOf(checkoutAddress),
  };
}

/** What the report of a purchase tells of its delivery. */
const areaOf = ({ region, city, postcode, custom_attributes }: Partial<CheckoutAddress>) => ({
  region,
  city,
  postcode,
  custom_attributes: custom_attributes?.filter(({ attribute_code }) => attribute_code === SUB_DISTRIC_KEY),
});
