import { CartHelper } from "../../domain/cart/CartHelper";
import type { ShippingInformation, TotalsInformation } from "../../domain/payment/checkoutRecords";
import { awaitCartChanges } from "../../state/cart";
import { type Delivery, prepareDelivery } from "../../state/checkout";
import { getString } from "../../theme/getString";
import { ask } from "../ask";
import { specialFlow } from "../flow";
import { CheckoutRepository } from "./CheckoutRepository";
import { inTurn } from "./inTurn";
import { PaymentManager } from "./PaymentManager";

const repository = CheckoutRepository.create();

/** Stands in for the address that nobody has given yet. */
const NOWHERE: TotalsInformation = { addressInformation: { address: { countryId: "ID", region: "", postcode: null } } };

/** What the cart's delivery was last asked for. A checkout that was left can still wait for its estimate. */
let newest: object | undefined;

/**
 * Estimate, saved delivery and sum belong together: nothing may be paid before all of them have succeeded. The sum is
 * that of the cart in which all has arrived that was sent into it.
 */
export const prepareDeliveryEpic = specialFlow(prepareDelivery, async (wanted, { wait }) => {
  newest = wanted;
  const { address, storeCode } = wanted;
  if (!address) {
    await wait(ask(awaitCartChanges));
    const totals = await wait(inTurn(() => repository.calculateTotalsInformation(NOWHERE)));
    return [prepareDelivery.success({ isAvailable: true, totals })];
  }
  const manager = new PaymentManager(CartHelper.cartId(), address);
  const { request, shippingNotAvailable } = await wait(manager.estimateShippingMethod(storeCode));
  if (shippingNotAvailable) return [prepareDelivery.success({ isAvailable: false })];
  await wait(ask(awaitCartChanges));
  // Whoever is replaced while waiting for its turn saves nothing.
  await wait(inTurn(async () => {}));
  if (newest !== wanted) throw { message: getString("notDone") };
  return [prepareDelivery.success(await wait(inTurn(() => save(request, storeCode))))];
});

async function save(request: ShippingInformation, storeCode?: string): Promise<Delivery> {
  if (storeCode) await repository.updateClickConnectShippingMethod(storeCode);
  const { shipping_address: address, shipping_carrier_code, shipping_method_code } = request.addressInformation;
  const [saved, totals] = await Promise.all([
    repository.updateShippingInformation(request),
    repository.calculateTotalsInformation({
      addressInformation: { address, shipping_method_code, shipping_carrier_code },
    }),
  ]);
  // Each of them tells what the other one leaves out.
  return { isAvailable: true, ...saved, totals: { ...saved?.totals, ...totals } };
}
