import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnAppResume } from "../base/useReloadOnAppResume";
import { useSignedIn } from "../base/useSignedIn";
import { usePaymentCheck } from "../payment/usePaymentCheck";

type OrderParams = Pick<ScreenProps<"OrderDetail">["route"]["params"], "orderId" | "order">;

/**
 * Shows the order of the route until the newest version is loaded. Each order needs a new instance of the screen.
 *
 * - With `orderId`, the order is loaded at once. Without it, the order of the route is up to date.
 * - `reload` keeps showing the old version until the response arrives.
 * - `reloadAfterChange` hides the old version at once, because it would offer the same change again.
 */
export function useOrderFromRoute({ orderId, order: routeOrder }: OrderParams) {
  const isSignedIn = useSignedIn();
  const needsEmail = !isSignedIn || isGuestOrder(routeOrder);
  const guestEmail = needsEmail ? routeOrder?.customer_email : "";
  const [idToReload, setIdToReload] = useState<number>();
  const { data, error, isLoading, reload: loadAgain } = useLoad(getOrderById, orderId ?? idToReload, guestEmail);
  const reload = () => {
    // Without `orderId`, `useLoad` has no id at first. The first reload sets one, so `useLoad` sends the request by itself.
    // All later requests are sent by `loadAgain`.
    setIdToReload(routeOrder?.entity_id);
    loadAgain();
  };
  useReloadOnAppResume(reload);

  const latestOrder: Order | undefined = data ?? routeOrder;
  const [hiddenOrder, setHiddenOrder] = useState<Order>();
  const order = latestOrder === hiddenOrder ? undefined : latestOrder;
  return {
    order,
    isCheckingPayment: usePaymentCheck({ order, isLoading, reload }),
    hasFailed: error !== undefined && !order,
    /** Guests can only load an order with its e-mail address. */
    isGuestEmailMissing: !isSignedIn && !routeOrder,
    reload,
    reloadAfterChange: () => {
      setHiddenOrder(latestOrder);
      reload();
    },
  };
}

/** Members can also open orders that were placed as a guest. The back end returns them only with the e-mail address. */
const isGuestOrder = (order?: Order) => order !== undefined && !order.customer_id;
