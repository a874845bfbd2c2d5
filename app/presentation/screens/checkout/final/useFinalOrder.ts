import { useEffect, useState } from "react";
import { useLoad } from "../../../../data/useLoad";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import { getPaymentState } from "../../../../domain/payment/paymentState";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getOrderById } from "../../../../state/customer";
import { useReloadOnAppResume } from "../../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../../components/base/useSignedIn";

/** The shop hears of a payment a little after the shopper. */
const READINGS = 5;
const READING_MS = 2000;

/** The placed order. As long as its payment may still be on its way, it is read again before anything is said of it. */
export function useFinalOrder({ orderId, guestEmail }: PlacedOrder) {
  const isMember = useSignedIn();
  const { data, error, isLoading, reload } = useLoad(getOrderById, orderId, guestEmail ?? (isMember ? "" : undefined));
  const order = data?.entity_id ? data : undefined;

  const [readings, setReadings] = useState(0);
  const isPaidAtOnce = getPaymentMethodDetails(order?.payment?.method).paidVia !== undefined;
  const isChecking = isPaidAtOnce && getPaymentState(order?.status) === "waiting" && readings < READINGS;
  useEffect(() => {
    if (!isChecking || isLoading) return;
    const timer = setTimeout(() => {
      setReadings((count) => count + 1);
      reload();
    }, READING_MS);
    return () => clearTimeout(timer);
  }, [isChecking, isLoading, reload]);

  useReloadOnAppResume(reload);

  return {
    order,
    isChecking,
    hasFailed: !order && !isLoading && (error !== undefined || data !== undefined || orderId === undefined),
    /** Without an e-mail address nobody shows a guest's order. */
    isOutOfReach: !isMember && !guestEmail,
    isLoading: !order && isLoading,
    reload,
  };
}
