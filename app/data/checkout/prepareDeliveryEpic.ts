import { CartHelper } from "../../domain/cart/CartHelper";
import type { TotalsInformation } from "../../domain/payment/checkoutRecords";
import { prepareDelivery, saveDelivery } from "../../state/checkout";
import { createCustomEpic } from "../createEpic";
import { sendRequest } from "../sendRequest";
import { CheckoutRepository } from "./CheckoutRepository";
import { PaymentManager } from "./PaymentManager";

/** Stands in for the address that nobody has given yet. */
const NO_ADDRESS: TotalsInformation = {
  addressInformation: { address: { countryId: "ID", region: "", postcode: null } },
};

/**
 * Estimate, saved delivery and sum belong together: nothing may be paid before all of them have succeeded. The estimate
 * can take long, so it holds up no change to the cart.
 */
export const prepareDeliveryEpic = createCustomEpic(
  prepareDelivery,
  async (wanted, { unlessCancelled }) => {
    const { address, storeCode } = wanted;
    if (address) {
      const estimate = new PaymentManager(CartHelper.cartId(), address).estimateShippingMethod(storeCode);
      const { shippingNotAvailable } = await unlessCancelled(estimate);
      if (shippingNotAvailable) return [prepareDelivery.success({ isAvailable: false })];
    }
    return [
      prepareDelivery.success({ isAvailable: true, ...(await unlessCancelled(sendRequest(saveDelivery, wanted))) }),
    ];
  },
  // A checkout that was left can still wait for its estimate: its address must not follow a newer one.
  { queue: "delivery", policy: "latest-wins" },
);

export const saveDeliveryEpic = createCustomEpic(
  saveDelivery,
  async ({ address, storeCode }, { unlessCancelled }) => {
    const saved = address
      ? new PaymentManager(CartHelper.cartId(), address).saveDelivery(storeCode)
      : CheckoutRepository.create()
          .calculateTotalsInformation(NO_ADDRESS)
          .then((totals) => ({ totals }));
    return [saveDelivery.success(await unlessCancelled(saved))];
  },
  { queue: "cart" },
);
