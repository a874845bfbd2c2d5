// The order that has left the checkout. The device keeps it until it is paid or given up: a browser's tab goes to the
// payment provider itself, and a phone can end the application meanwhile.

import { MEMORY_GATEWAY } from "../config/storageKeys";
import { SUB_DISTRIC_KEY } from "../domain/member/address";
import type { CheckoutAddress } from "../domain/member/CustomerHelper";
import { readJson } from "../gateway/readJson";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { PlacedOrder } from "../routing/routeParams";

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

export function keepCheckout(order: KeptOrder): void {
  try {
    keyValueStorage.set(KEY, JSON.stringify({ ...withoutPerson(order), since: Date.now() }));
  } catch {
    // A device that is full must not end a payment.
  }
}

/** For the order's page, which can lie open below a newer order: that one keeps its place. */
export function keepShownOrder(order: KeptOrder): void {
  if (isFree(order.orderId)) keepCheckout(order);
}

export function readCheckout(): KeptOrder | null {
  const order = read();
  if (!order?.since || Date.now() - order.since < LIFE_MS) return order;
  forgetCheckout();
  return null;
}

/** With an order's id only that one. */
export function forgetCheckout(orderId?: PlacedOrder["orderId"]): void {
  if (orderId === undefined || isFree(orderId)) keyValueStorage.remove(KEY);
}

const read = () => readJson<KeptOrder>(keyValueStorage.getString(KEY)) ?? null;

/** Whether no other order is kept. */
function isFree(orderId: PlacedOrder["orderId"]): boolean {
  const kept = read();
  return !kept || String(kept.orderId) === String(orderId);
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
