import { CartHelper } from "../../domain/cart/CartHelper";
import type { TotalsInformation } from "../../domain/payment/checkoutRecords";
import { prepareDelivery, saveDelivery } from "../../state/checkout";
import { createMultiStepEpic } from "../createEpic";
import { sendRequest } from "../sendRequest";
import { CheckoutRepository } from "./CheckoutRepository";
import { PaymentManager } from "./PaymentManager";

const NO_ADDRESS: TotalsInformation = {
  addressInformation: { address: { countryId: "ID", region: "", postcode: null } },
};

/** The check of the destination can take long, so this request must not block the cart's queue. */
export const prepareDeliveryEpic = createMultiStepEpic(
  prepareDelivery,
  async (destination, { unlessCancelled }) => {
    const { address, storeCode } = destination;
    if (address) {
      const estimate = new PaymentManager(CartHelper.cartId(), address).estimateShippingMethod(storeCode);
      const { shippingNotAvailable } = await unlessCancelled(estimate);
      if (shippingNotAvailable) return [prepareDelivery.success({ isAvailable: false })];
    }
    return [prepareDelivery.success(await unlessCancelled(sendRequest(saveDelivery, destination)))];
  },
  // An earlier checkout may still be waiting for a response. Cancel its request, so that the old address doesn't
  // replace the new one.
  { queue: "delivery", whileBusy: "replace" },
);

export const saveDeliveryEpic = createMultiStepEpic(
  saveDelivery,
  async ({ address, storeCode }, { unlessCancelled }) => {
    if (!address) {
      const totals = await unlessCancelled(CheckoutRepository.create().calculateTotalsInformation(NO_ADDRESS));
      return [saveDelivery.success({ isAvailable: true, totals })];
    }
    const manager = new PaymentManager(CartHelper.cartId(), address);
    return [saveDelivery.success(await unlessCancelled(manager.saveDelivery(storeCode)))];
  },
  { queue: "cart" },
);
