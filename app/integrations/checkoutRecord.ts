// The order whose payment has left the checkout. The device keeps it until its result has been shown: a browser's tab
// goes to the provider itself, and a phone can end the application meanwhile.

import { MEMORY_GATEWAY } from "../config/storageKeys";
import { PaymentHelper } from "../domain/payment/PaymentHelper";
import { StorageGateway } from "../gateway/StorageGateway";
import type { PlacedOrder } from "./routeParams";

const storage = new StorageGateway();
const KEY = MEMORY_GATEWAY.SELECTED_CHECKOUT_DATA;

/** A device that is full must not end a payment. */
export const keepCheckout = (order: PlacedOrder): Promise<void> =>
  storage.saveObject(KEY, { ...order, paymentMethod: PaymentHelper.withoutToken(order.paymentMethod) }).catch(() => {});

export const readCheckout = (): Promise<PlacedOrder | null> => storage.getObject<PlacedOrder>(KEY);

export const forgetCheckout = (): Promise<void> => storage.clear(KEY).catch(() => {});
