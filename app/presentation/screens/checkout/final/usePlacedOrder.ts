import { useLoad } from "../../../../data/useLoad";
import { useSessionId } from "../../../../data/useSessionId";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { getOrderById } from "../../../../state/customer";
import { useReloadOnAppResume } from "../../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { usePaymentCheck } from "../../../components/payment/usePaymentCheck";

export function usePlacedOrder({ orderId, guestEmail }: PlacedOrder) {
  // Without a session, the back end only returns a guest's order, and only if the request contains the guest's e-mail
  // address. After an expired session, a member has no such address, so the order can't be loaded either.
  const isSignedIn = useSignedIn();
  const isSessionKnown = useSessionId() !== undefined;
  const isGuestEmailMissing = isSessionKnown && !isSignedIn && !guestEmail;
  const request = isGuestEmailMissing ? undefined : getOrderById;
  const { data: order, isLoading: isLoadingOrder, reload } = useLoad(request, orderId, guestEmail ?? "");
  // `useLoad` sends the request only when the session is known.
  const isLoading = isLoadingOrder || !isSessionKnown;
  const isCheckingPayment = usePaymentCheck({ order, isLoading, reload }, true);
  useReloadOnAppResume(reload);
  return { order, isLoading, isCheckingPayment, isGuestEmailMissing, reload };
}
