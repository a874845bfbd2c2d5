import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnAppResume } from "../base/useReloadOnAppResume";
import { useSignedIn } from "../base/useSignedIn";

type OrderParams = Pick<ScreenProps<"OrderDetail">["route"]["params"], "orderId" | "order">;

/**
 * Loads the order with the `orderId` of a route. Without an `orderId`, the route contains an order that has just been
 * loaded.
 */
export function useOrderFromRoute({ orderId: requestedId, order }: OrderParams) {
  const isSignedIn = useSignedIn();
  // When an open screen receives a new `orderId`, `order` can still be the previous order, which must be ignored.
  const isRequestedOrder = requestedId === undefined || String(requestedId) === String(order?.entity_id);
  const routeOrder = isRequestedOrder ? order : undefined;
  const id = requestedId ?? routeOrder?.entity_id;
  // A member can also open an order that was placed as a guest. Such an order is requested with its e-mail address.
  const isPlacedAsMember = isSignedIn && (!routeOrder || Boolean(routeOrder.customer_id));
  const guestEmail = isPlacedAsMember ? "" : routeOrder?.customer_email;
  const [isReloadRequested, setReloadRequested] = useState(false);
  const idToLoad = isReloadRequested ? id : requestedId;
  const { data, error, isLoading, reload: loadAgain } = useLoad(getOrderById, idToLoad, guestEmail);
  const reload = () => {
    setReloadRequested(true);
    loadAgain();
  };
  useReloadOnAppResume(reload);

  /**
   * The order that the shopper has just changed. Its old record would offer the same action again, so hide it until the
   * new one is loaded.
   */
  const [changedId, setChangedId] = useState<typeof id>();
  const isOutdated = changedId !== undefined && changedId === id && (isLoading || error !== undefined);
  const visibleOrder: Order | undefined = isOutdated ? undefined : (data ?? routeOrder);
  return {
    order: visibleOrder,
    hasFailed: error !== undefined && !visibleOrder,
    /** The back end returns a guest's order only with the right e-mail address. */
    isGuestEmailMissing: !isSignedIn && !routeOrder,
    reload,
    reloadAfterChange: () => {
      setChangedId(id);
      reload();
    },
  };
}
