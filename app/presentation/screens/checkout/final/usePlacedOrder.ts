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
  const isMember = useSignedIn();
  // Only guests need an e-mail address to load their order. If it is missing, `undefined` prevents the request.
  const email = guestEmail ?? (isMember ? "" : undefined);
  const { data, error, isLoading, reload } = useLoad(getOrderById, orderId, email);
  const order = data?.entity_id ? data : undefined;

  const [statusChecks, setStatusChecks] = useState(0);
  const isPaidOnline = getPaymentMethodDetails(order?.payment?.method).paidVia !== undefined;
  const isUnpaid = getPaymentState(order?.status) === "waiting";
  const isCheckingPayment = isPaidOnline && isUnpaid && statusChecks < MAX_STATUS_CHECKS;
  useEffect(() => {
    if (!isCheckingPayment || isLoading) return;
    const timer = setTimeout(() => {
      setStatusChecks((count) => count + 1);
      reload();
    }, STATUS_CHECK_INTERVAL_MS);
    return () => clearTimeout(timer);
  }, [isCheckingPayment, isLoading, reload]);

  useReloadOnAppResume(reload);

  const isNotFound = !order && (data !== undefined || orderId === undefined);
  return {
    order,
    isCheckingPayment,
    hasLoadFailed: !order && !isLoading && (error !== undefined || isNotFound),
    isGuestEmailMissing: !isMember && !guestEmail,
    isLoading: !order && isLoading,
    reload,
  };
}
