import { useState } from "react";
import { useLoad } from "../../../../data/useLoad";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getOrderById } from "../../../../state/customer";
import { useReloadOnAppResume } from "../../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { usePaymentCheck } from "../../../components/payment/usePaymentCheck";

const MAX_STATUS_CHECKS = 5;

export function usePlacedOrder({ orderId, guestEmail }: PlacedOrder) {
  // Without a session, the back end only returns a guest's order, and only if the request contains the guest's e-mail
  // address. After an expired session, a member has no such address, so the order can't be loaded either.
  const isGuestEmailMissing = !useSignedIn() && !guestEmail;
  const request = isGuestEmailMissing ? undefined : getOrderById;
  const { data: order, isLoading, reload } = useLoad(request, orderId, guestEmail ?? "");

  const [statusChecks, setStatusChecks] = useState(0);
  const checkAgain = () => {
    setStatusChecks((count) => count + 1);
    reload();
  };
  const isPaymentExpected = statusChecks < MAX_STATUS_CHECKS;
  const isCheckingPayment = usePaymentCheck({ order, isLoading, reload: checkAgain }, isPaymentExpected);

  useReloadOnAppResume(reload);

  return { order, isLoading, isCheckingPayment, isGuestEmailMissing, reload };
}
