import { useEffect, useEffectEvent } from "react";
import { hasJustReturnedFromWallet } from "../../../data/checkout/recentPayments";
import type { Order } from "../../../domain/order/orderRecords";
import { getPaymentMethodDetails } from "../../../domain/payment/paymentMethodDetails";
import { getPaymentState } from "../../../domain/payment/paymentState";

const CHECK_INTERVAL_MS = 2000;

type LoadedOrder = { order?: Order; isLoading: boolean; reload: () => void };

/**
 * Reloads an unpaid order while `isPaymentExpected` is set, and for some seconds after the shopper has returned from a
 * wallet, because the back end learns of a payment only after a few seconds. Returns `true` during this time, in which the
 * shopper must not pay again.
 */
export function usePaymentCheck({ order, isLoading, reload }: LoadedOrder, isPaymentExpected = false): boolean {
  const isPaidOnline = getPaymentMethodDetails(order?.payment?.method).paidVia !== undefined;
  const isUnpaid = getPaymentState(order?.status) === "waiting";
  const mayBePaid = isPaymentExpected || hasJustReturnedFromWallet(order?.entity_id);
  const isCheckingPayment = isPaidOnline && isUnpaid && mayBePaid;
  const checkAgain = useEffectEvent(reload);
  // The effect runs again when a reload has ended, and then starts the timer for the next one.
  useEffect(() => {
    if (!isCheckingPayment || isLoading) return;
    const timer = setTimeout(() => checkAgain(), CHECK_INTERVAL_MS);
    return () => clearTimeout(timer);
  }, [isCheckingPayment, isLoading]);
  return isCheckingPayment;
}
