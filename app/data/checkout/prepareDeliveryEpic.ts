import { CartHelper } from "../../domain/cart/CartHelper";
import type { CheckoutAddress } from "../../domain/member/CustomerHelper";
import { type Delivery, prepareDelivery } from "../../state/checkout";
import { specialFlow } from "../flow";
import { CheckoutRepository } from "./CheckoutRepository";
import { PaymentManager } from "./PaymentManager";

let lastSave: Promise<unknown> = Promise.resolve();

/** Estimate, saved delivery and totals belong together: nothing may be paid before all three have succeeded. */
export const prepareDeliveryEpic = specialFlow(prepareDelivery, async ({ address, storeCode }, { wait }) => [
  prepareDelivery.success(await wait(prepare(address, storeCode))),
]);

async function prepare(address: CheckoutAddress, storeCode?: string): Promise<Delivery> {
  const manager = new PaymentManager(CartHelper.cartId(), address);
  const { request, shippingNotAvailable } = await manager.estimateShippingMethod(storeCode);
  if (shippingNotAvailable) return { isAvailable: false };
  // The back end keeps what arrives last: an older address must not overtake a newer one.
  const save = lastSave.catch(() => {}).then(() => CheckoutRepository.create().updateShippingInformation(request));
  lastSave = save;
  return { isAvailable: true, ...(await save) };
}
