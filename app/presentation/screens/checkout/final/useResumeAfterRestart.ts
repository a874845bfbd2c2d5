import { useEffect, useEffectEvent } from "react";
import { deleteSavedOrder, saveOrder } from "../../../../data/checkout/savedOrders";
import type { PaymentInstructions } from "../../../../domain/payment/paymentInstructions";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { useOnScreenRemoved } from "../../../components/base/useOnScreenRemoved";
import { EARLY_TAPS_MS } from "../../../components/feedback/useIgnoreEarlyTaps";

/**
 * Saves the order while its screen is open, so that the next app launch opens it again. Phones can end the application
 * while the shopper pays in the bank's application.
 */
export function useResumeAfterRestart(order: PlacedOrder, instructions?: PaymentInstructions): void {
  const { paymentMethod, guestEmail } = order;
  const isLoaded = instructions !== undefined;
  const isSettled = isLoaded && !instructions.isPaymentDue;

  const save = useEffectEvent((state: "open" | "closed") => {
    // The purchase is reported when the order is loaded. Without the products, it isn't reported again after a restart.
    saveOrder({ ...order, productList: isLoaded ? undefined : order.productList, state });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the saved data changes when the order is loaded.
  useEffect(() => {
    if (!paymentMethod) return;
    save("open");
    if (!isSettled || guestEmail) return;
    // Members find a paid order in their list, so it needn't open again once they had a second to see this screen.
    const timer = setTimeout(() => deleteSavedOrder(order), EARLY_TAPS_MS);
    return () => clearTimeout(timer);
  }, [paymentMethod, isSettled, isLoaded]);

  useOnScreenRemoved((wasInFront) => {
    if (!paymentMethod) return;
    if (isSettled) return deleteSavedOrder(order);
    // The shopper didn't close the unpaid order, so the next app launch opens it again.
    if (!wasInFront) return;
    const canReturnFromProvider = getPaymentMethodDetails(paymentMethod.code).paidVia !== undefined;
    if (canReturnFromProvider) save("closed");
    else deleteSavedOrder(order);
  });
}
