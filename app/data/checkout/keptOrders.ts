// The device's record of the orders that have left the checkout, each until it is paid or given up.

import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CartItem } from "../../domain/cart/Cart";
import { CodeValue } from "../../domain/catalog/catalogRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { readJson } from "../../gateway/readJson";
import { asItComes, recordOf } from "../../gateway/transformClass";
import { keyValueStorage } from "../../platform/keyValueStorage";
import type { PlacedOrder } from "../../routing/routeParams";
import type { OrderedCart } from "../../state/checkout";

const KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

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

/**
 * The newest first. What names neither an order nor its cart is none, and would lead the next start nowhere. A cart without
 * its owner was kept by an older version, under a name that finds none.
 */
export function readOrders(): KeptOrder[] {
  const kept = [readJson(keyValueStorage.getString(KEY))].flat();
  const orders = recordOf(kept, [keptOrder]) as KeptOrder[];
  return orders.filter(({ orderId, cartId, memberId }) => (orderId ?? (cartId && memberId)) !== undefined);
}

export function writeOrders(orders: KeptOrder[]): void {
  try {
    if (orders.length > 0) keyValueStorage.set(KEY, JSON.stringify(orders));
    else keyValueStorage.remove(KEY);
  } catch {
    // A device that is full must not end a payment.
  }
}

/** The login of a member can have ended since. */
export const isOthers = ({ memberId }: KeptOrder): boolean =>
  Boolean(memberId) && !["", memberId].includes(CustomerHelper.userId());

/** Sent, and nobody has told what became of it. */
export const isLost = ({ orderId, stage }: KeptOrder): boolean => orderId === undefined && stage !== "open";
