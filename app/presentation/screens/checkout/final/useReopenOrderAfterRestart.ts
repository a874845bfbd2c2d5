import { useEffect, useEffectEvent } from "react";
import { deleteSavedOrder, saveOrder } from "../../../../data/checkout/savedOrders";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { useOnScreenRemoved } from "../../../components/base/useOnScreenRemoved";

const TIME_TO_SEE_ORDER_MS = 1000;

/**
 * Phones can end the application while the shopper pays in the bank's application, so the order is saved:
 * - While its screen is open, the order is "open", and the next app launch opens it again.
 * - After the shopper has closed an unpaid order, it is "closed", and only a link from the payment provider opens it.
 * - A settled order is deleted. For guests, who have no list of orders, this happens only when the screen closes.
 */
export function useReopenOrderAfterRestart(order: PlacedOrder, isPaymentDue?: boolean): void {
  // The payment method is missing if a link has opened the order. Such orders aren't saved.
  const { paymentMethod, guestEmail } = order;
  const isSettled = isPaymentDue === false;

  const save = useEffectEvent((state: "open" | "closed") => saveOrder({ ...order, state }));
  useEffect(() => {
    if (!paymentMethod) return;
    save("open");
    if (!isSettled || guestEmail) return;
    const timer = setTimeout(() => deleteSavedOrder(order), TIME_TO_SEE_ORDER_MS);
    return () => clearTimeout(timer);
  }, [order, paymentMethod, guestEmail, isSettled]);

  useOnScreenRemoved((wasInFront) => {
    if (!paymentMethod) return;
    if (isSettled) return deleteSavedOrder(order);
    // If another screen was on top, or the pay button has opened this screen again, the shopper hasn't closed the unpaid
    // order, so it stays "open".
    if (!wasInFront || NavigationController.isRouteVisible(Routes.CheckoutFinal)) return;
    const canProviderSendLink = getPaymentMethodDetails(paymentMethod.code).paidVia !== undefined;
    if (canProviderSendLink) save("closed");
    else deleteSavedOrder(order);
  });
}
