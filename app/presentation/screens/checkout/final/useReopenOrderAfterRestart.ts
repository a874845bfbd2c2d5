import { useEffect, useEffectEvent } from "react";
import { deleteSavedOrder, saveOrder } from "../../../../data/checkout/savedOrders";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { useOnScreenRemoved } from "../../../components/base/useOnScreenRemoved";

const TIME_TO_SEE_ORDER_MS = 1000;

/**
 * Saves the order while its screen is open, so that the next app launch opens the screen again. Phones can end the
 * application while the shopper pays in the bank's application. `isPaymentDue` is undefined until the order is loaded.
 */
export function useReopenOrderAfterRestart(order: PlacedOrder, isPaymentDue?: boolean): void {
  const { paymentMethod, guestEmail } = order;
  const isLoaded = isPaymentDue !== undefined;
  const isSettled = isPaymentDue === false;

  // The next app launch opens an "open" order. A "closed" order is only opened by a link from the payment provider.
  const save = useEffectEvent((state: "open" | "closed") => {
    // Leave out the products after the order is loaded, so that a restart doesn't report the purchase again.
    saveOrder({ ...order, productList: isLoaded ? undefined : order.productList, state });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the saved data changes when the order is loaded.
  useEffect(() => {
    if (!paymentMethod) return;
    save("open");
    // Members find a settled order in their order list, so the next app launch needn't open it. Guests have no such
    // list.
    if (!isSettled || guestEmail) return;
    const timer = setTimeout(() => deleteSavedOrder(order), TIME_TO_SEE_ORDER_MS);
    return () => clearTimeout(timer);
  }, [paymentMethod, isPaymentDue]);

  useOnScreenRemoved((wasInFront) => {
    if (!paymentMethod) return;
    const canReturnFromProvider = getPaymentMethodDetails(paymentMethod.code).paidVia !== undefined;
    if (isSettled) return deleteSavedOrder(order);
    // If another screen was on top, the shopper hasn't closed the unpaid order, so the next app launch opens it again.
    if (!wasInFront) return;
    if (canReturnFromProvider) return void save("closed");
    deleteSavedOrder(order);
  });
}
