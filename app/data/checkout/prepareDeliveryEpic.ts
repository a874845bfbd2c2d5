import { CartHelper } from "../../domain/cart/CartHelper";
import type { TotalsInformation } from "../../domain/payment/checkoutRecords";
import { prepareDelivery, saveDelivery } from "../../state/checkout";
import { ask } from "../ask";
import { specialFlow } from "../flow";
import { CheckoutRepository } from "./CheckoutRepository";
import { PaymentManager } from "./PaymentManager";

const repository = CheckoutRepository.create();

/** Stands in for the address that nobody has given yet. */
const NOWHERE: TotalsInformation = { addressInformation: { address: { countryId: "ID", region: "", postcode: null } } };

/**
 * Estimate, saved delivery and sum belong together: nothing may be paid before all of them have succeeded. The estimate
 * can take long, so it holds up no change to the cart.
 */
export const prepareDeliveryEpic = specialFlow(
  prepareDelivery,
  async ({ address, storeCode }, { wait }) => {
    if (!address) return [prepareDelivery.success(await wait(ask(saveDelivery)))];
    const estimate = new PaymentManager(CartHelper.cartId(), address).estimateShippingMethod(storeCode);
    const { request, shippingNotAvailable } = await wait(estimate);
    if (shippingNotAvailable) return [prepareDelivery.success({ isAvailable: false })];
    return [prepareDelivery.success(await wait(ask(saveDelivery, { request, storeCode })))];
  },
  // A checkout that was left can still wait for its estimate: its address must not follow a newer one.
  { queue: "delivery", policy: "latest-wins" },
);

export const saveDeliveryEpic = specialFlow(
  saveDelivery,
  async (delivery, { wait }) => {
    if (!delivery) {
      const totals = await wait(repository.calculateTotalsInformation(NOWHERE));
      return [saveDelivery.success({ isAvailable: true, totals })];
    }
    const { request, storeCode } = delivery;
    if (storeCode) await wait(repository.updateClickConnectShippingMethod(storeCode));
    const { shipping_address: address, shipping_carrier_code, shipping_method_code } = request.addressInformation;
    const addressInformation = { address, shipping_method_code, shipping_carrier_code };
    const [saved, totals] = await wait(
      Promise.all([
        repository.updateShippingInformation(request),
        repository.calculateTotalsInformation({ addressInformation }),
      ]),
    );
    // Each of them tells what the other one leaves out.
    return [saveDelivery.success({ isAvailable: true, ...saved, totals: { ...saved?.totals, ...totals } })];
  },
  { queue: "cart" },
);
