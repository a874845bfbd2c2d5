// The order whose payment has left the checkout. The device keeps it until the provider has had its last word: a
// browser's tab goes to the provider itself, and a phone can end the application meanwhile.

import { MEMORY_GATEWAY } from "../config/storageKeys";
import { PaymentHelper } from "../domain/payment/PaymentHelper";
import { StorageGateway } from "../gateway/StorageGateway";
import type { PlacedOrder } from "./routeParams";

const storage = new StorageGateway();
const KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

/** `isShown`: the shopper has seen the order, so the next start doesn't lead there again. */
type KeptOrder = PlacedOrder & { isShown?: boolean };

/** A device that is full must not end a payment. */
export const keepCheckout = (order: KeptOrder): Promise<void> =>
  storage.saveObject(KEY, { ...order, paymentMethod: PaymentHelper.withoutToken(order.paymentMethod) }).catch(() => {});

export const readCheckout = (): Promise<KeptOrder | null> => storage.getObject<KeptOrder>(KEY);

export const forgetCheckout = (): Promise<void> => storage.clear(KEY).catch(() => {});
