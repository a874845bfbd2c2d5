import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { getLastPaymentReturn, hasJustReturnedFromWallet } from "../../../data/checkout/recentPayments";
import type { Order } from "../../../domain/order/orderRecords";
import { getPaymentMethodDetails } from "../../../domain/payment/paymentMethodDetails";
import { getPaymentState } from "../../../domain/payment/paymentState";
import { isOlderThan } from "../../../gateway/requestOutcome";
import { appState } from "../../../platform/appState";

const QUICK_INTERVAL_MS = 2000;
const MAX_QUICK_CHECKS = 5;

const SLOW_INTERVAL_MS = 10_000;
const SLOW_CHECKS_PERIOD_MS = 5 * 60_000;

type LoadedOrder = { order?: Order; isLoading: boolean; reload: () => void };

/**
 * Reloads an unpaid order after the shopper has returned from a payment, because the back end can learn of the payment
 * later. Returns `true` during the first checks, in which the shopper must not pay again. The later checks go on unnoticed
 * for some minutes, while the screen is visible.
 */
export function usePaymentCheck({ order, isLoading, reload }: LoadedOrder, isOpenedAfterPayment = false): boolean {
  const [openedAt] = useState(Date.now);
  const [checkCount, setCheckCount] = useState(0);
  const isFocused = useIsFocused();
  const isPaidOnline = getPaymentMethodDetails(order?.payment?.method).paidVia !== undefined;
  const isUnpaid = isPaidOnline && getPaymentState(order?.status) === "waiting";
  const isPaymentExpected = isOpenedAfterPayment && checkCount < MAX_QUICK_CHECKS;
  const isCheckingPayment = isUnpaid && (isPaymentExpected || hasJustReturnedFromWallet(order?.entity_id));

  const canCheckUnnoticed = () => {
    const returnedAt = Math.max(isOpenedAfterPayment ? openedAt : 0, getLastPaymentReturn(order?.entity_id));
    return isFocused && appState.current !== "background" && !isOlderThan(SLOW_CHECKS_PERIOD_MS, returnedAt);
  };
  const checkAgain = useEffectEvent(() => {
    if (!isCheckingPayment && !canCheckUnnoticed()) return;
    setCheckCount((count) => count + 1);
    reload();
  });
  // The effect runs again when a reload has ended, and then starts the timer for the next one.
  useEffect(() => {
    if (!isUnpaid || isLoading) return;
    const timer = setInterval(() => checkAgain(), isCheckingPayment ? QUICK_INTERVAL_MS : SLOW_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isUnpaid, isCheckingPayment, isLoading]);
  return isCheckingPayment;
}
