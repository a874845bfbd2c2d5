import { useEffect, useState } from "react";
import { useLoad } from "../../../../data/useLoad";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import { getPaymentState } from "../../../../domain/payment/paymentState";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getOrderById } from "../../../../state/customer";
import { useReloadOnAppResume } from "../../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../../components/base/useSignedIn";

/** Reload an unpaid order several times, because the back end learns of a payment only after a few seconds. */
const MAX_STATUS_CHECKS = 5;
const STATUS_CHECK_INTERVAL_MS = 2000;

export function usePlacedOrder({ orderId, guestEmail }: PlacedOrder) {
  // Without a session, the back end only returns a guest's order, and only if the request contains the guest's e-mail
  // address. After an expired session, a member has no such address, so the order can't be loaded either.
  const isGuestEmailMissing = !useSignedIn() && !guestEmail;
  const request = isGuestEmailMissing ? undefined : getOrderById;
  const { data: order, isLoading, reload } = useLoad(request, orderId, guestEmail ?? "");

  const [statusChecks, setStatusChecks] = useState(0);
  const isPaidOnline = getPaymentMethodDetails(order?.payment?.method).paidVia !== undefined;
  const isUnpaid = getPaymentState(order?.status) === "waiting";
  const isCheckingPayment = isPaidOnline && isUnpaid && statusChecks < MAX_STATUS_CHECKS;
  // The effect runs again when a reload has ended, and then starts the timer for the next one.
  useEffect(() => {
    if (!isCheckingPayment || isLoading) return;
    const timer = setTimeout(() => {
      setStatusChecks((count) => count + 1);
      reload();
    }, STATUS_CHECK_INTERVAL_MS);
    return () => clearTimeout(timer);
  }, [isCheckingPayment, isLoading, reload]);

  useReloadOnAppResume(reload);

  return { order, isLoading, isCheckingPayment, isGuestEmailMissing, reload };
}
