// The orders that have left the checkout. The device keeps each until it is paid or given up: a browser's tab goes to the
// payment provider itself, and a phone can end the application meanwhile.

import { MEMORY_GATEWAY } from "../config/storageKeys";
import { CartItem } from "../domain/cart/Cart";
import { CodeValue } from "../domain/catalog/catalogRecords";
import { SUB_DISTRIC_KEY } from "../domain/member/address";
import type { CheckoutAddress } from "../domain/member/CustomerHelper";
import type { OrderId } from "../domain/payment/checkoutRecords";
import { readJson } from "../gateway/readJson";
import { asItComes, recordOf } from "../gateway/transformClass";
import { keyValueStorage } from "../platform/keyValueStorage";
import type { PlacedOrder } from "../routing/routeParams";
import type { OrderedCart } from "../state/checkout";

const KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

/** What nobody pays within a day is cancelled. */
const LIFE_MS = 24 * 60 * 60 * 1000;

/** Its cart has become it, or was to: until the shop answers, nothing else names the order. */
export type KeptOrder = PlacedOrder &
  OrderedCart & {
    /**
     * What its shopper has seen: that nobody knows what became of it, or its page, which stands or stood. Once that was
     * left, the next start doesn't lead there again.
     */
    stage?: "doubted" | "open" | "left";
    since?: number;
  };

type Named = Pick<KeptOrder, "orderId" | "cartId">;

const isSame = (one: Named, other: Named) =>
  (one.cartId !== undefined && one.cartId === other.cartId) ||
  (one.orderId !== undefined && String(one.orderId) === String(other.orderId));

/** In its former place: the page of an older order can lie open below a newer one, or in another window. */
export function keepCheckout(order: KeptOrder): KeptOrder {
  const kept = readAll();
  const place = kept.findIndex((other) => isSame(other, order));
  const entry = { ...withoutPerson(order), since: Date.now() };
  if (place < 0) kept.unshift(entry);
  else kept[place] = entry;
  write(kept);
  return entry;
}

/** The newest order, or the newest of those that are meant. */
export function readCheckout(isMeant: (order: KeptOrder) => boolean = () => true): KeptOrder | undefined {
  const kept = readAll();
  const fresh = kept.filter(({ since }) => !since || Date.now() - since < LIFE_MS);
  if (fresh.length < kept.length) write(fresh);
  return fresh.find(isMeant);
}

export const doubtCheckout = (order: Named): void =>
  write(readAll().map((other) => (isSame(other, order) ? { ...other, stage: "doubted" } : other)));

export const forgetCheckout = (order: Named): void => write(readAll().filter((other) => !isSame(other, order)));

/** For what has come to nothing. What another press or start has kept of the same cart meanwhile stays. */
export function withdrawCheckout(order: KeptOrder): void {
  if (readCheckout((other) => isSame(other, order))?.since === order.since) forgetCheckout(order);
}

/** Its form on the device. */
const keptOrder = {
  orderId: asItComes<OrderId>(),
  cartId: "",
  memberId: "",
  since: 0,
  total: 0,
  guestEmail: "",
  paymentMethod: { code: "", title: "" },
  checkoutAddress: { region: "", city: "", postcode: "", custom_attributes: [CodeValue] },
  productList: [CartItem],
};

/** The newest first. What names neither an order nor its cart is none, and would lead the next start nowhere. */
function readAll(): KeptOrder[] {
  const kept = [readJson(keyValueStorage.getString(KEY))].flat();
  const orders = recordOf(kept, [keptOrder]) as KeptOrder[];
  return orders.filter(({ orderId, cartId }) => (orderId ?? cartId) !== undefined);
}

function write(orders: KeptOrder[]): void {
  try {
    if (orders.length > 0) keyValueStorage.set(KEY, JSON.stringify(orders));
    else keyValueStorage.remove(KEY);
  } catch {
    // A device that is full must not end a payment.
  }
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
