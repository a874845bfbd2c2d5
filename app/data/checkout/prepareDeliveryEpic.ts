import { CartHelper } from "../../domain/cart/CartHelper";
import type { TotalsInformation } from "../../domain/payment/checkoutRecords";
import { prepareDelivery, saveDelivery } from "../../state/checkout";
import { createMultiStepEpic } from "../createEpic";
import { sendRequest } from "../sendRequest";
import { CheckoutRepository } from "./CheckoutRepository";
import { PaymentManager } from "./PaymentManager";

/** For totals that are shown before the shopper has entered an address. */
const NO_ADDRESS: TotalsInformation = {
  addressInformation: { address: { countryId: "ID", region: "", postcode: null } },
};

/**
 * Checks whether the delivery is possible, saves it and calculates the total. The shopper can only pay if all of this
 * succeeds. The check can take long, so it doesn't block the cart's queue.
 */
export const prepareDeliveryEpic = createMultiStepEpic(
  prepareDelivery,
  async (destination, { unlessCancelled }) => {
    const { address, storeCode } = destination;
    if (address) {
      const estimate = new PaymentManager(CartHelper.cartId(), address).estimateShippingMethod(storeCode);
      const { shippingNotAvailable } = await unlessCancelled(estimate);
      if (shippingNotAvailable) return [prepareDelivery.success({ isAvailable: false })];
    }
    const delivery = await unlessCancelled(sendRequest(saveDelivery, destination));
    return [prepareDelivery.success({ isAvailable: true, ...delivery })];
  },
  // Cancel older requests. A checkout that the shopper has left may still be waiting for its estimate, and its address
  // must not replace the newer one.
  { queue: "delivery", policy: "latest-wins" },
);

export const saveDeliveryEpic = createMultiStepEpic(
  saveDelivery,
  async ({ address, storeCode }, { unlessCancelled }) => {
    if (!address) {
      const totals = await unlessCancelled(CheckoutRepository.create().calculateTotalsInformation(NO_ADDRESS));
      return [saveDelivery.success({ totals })];
    }
    const manager = new PaymentManager(CartHelper.cartId(), address);
    return [saveDelivery.success(await unlessCancelled(manager.saveDelivery(storeCode)))];
  },
  { queue: "cart" },
);
