// The orders that have left the checkout. The device keeps each until it is paid or given up: a browser's tab goes to the
// payment provider itself, and a phone can end the application meanwhile.

import { isOthers, type KeptOrder, readOrders, writeOrders } from "../data/checkout/keptOrders";
import { SUB_DISTRIC_KEY } from "../domain/member/address";
import type { CheckoutAddress } from "../domain/member/CustomerHelper";

/** What nobody pays within a day is cancelled. */
const LIFE_MS = 24 * 60 * 60 * 1000;

type Named = Pick<KeptOrder, "orderId" | "cartId">;

const isSame = (one: Named, other: Named) =>
  (one.cartId !== undefined && one.cartId === other.cartId) ||
  (one.orderId !== undefined && String(one.orderId) === String(other.orderId));

/** In its former place: the page of an older order can lie open below a newer one, or in another window. */
export function keepCheckout(order: KeptOrder): KeptOrder {
  const kept = readOrders();
  const place = kept.findIndex((other) => isSame(other, order));
  const entry = { ...withoutPerson(order), since: Date.now() };
  if (place < 0) kept.unshift(entry);
  else kept[place] = entry;
  writeOrders(kept);
  return entry;
}

/** The newest order, or the newest of those that are meant. Nobody finds another member's. */
export function readCheckout(isMeant: (order: KeptOrder) => boolean = () => true): KeptOrder | undefined {
  const kept = readOrders();
  const fresh = kept.filter(({ since }) => !since || Date.now() - since < LIFE_MS);
  if (fresh.length < kept.length) writeOrders(fresh);
  return fresh.find((order) => isMeant(order) && !isOthers(order));
}

export const doubtCheckout = (order: Named): void =>
  writeOrders(readOrders().map((other) => (isSame(other, order) ? { ...other, stage: "doubted" } : other)));

export const forgetCheckout = (order: Named): void =>
  writeOrders(readOrders().filter((other) => !isSame(other, order)));

/** For what has come to nothing. What another press or start has kept of the same cart meanwhile stays. */
export function withdrawCheckout(order: KeptOrder): void {
  if (readCheckout((other) => isSame(other, order))?.since === order.since) forgetCheckout(order);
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
