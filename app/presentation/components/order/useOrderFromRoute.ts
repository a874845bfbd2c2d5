import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnAppResume } from "../base/useReloadOnAppResume";
import { useSignedIn } from "../base/useSignedIn";

type OrderParams = Pick<ScreenProps<"OrderDetail">["route"]["params"], "orderId" | "order">;

/**
 * Loads the latest version of an order. The screen must be rendered anew for each order. If the route contains only an
 * `order`, it is up to date, so it isn't loaded until `reload` is called.
 */
export function useOrderFromRoute({ orderId, order: routeOrder }: OrderParams) {
  const isSignedIn = useSignedIn();
  // Members can also open an order that was placed as a guest. Such an order is requested with its e-mail address.
  const isGuestOrder = !isSignedIn || (routeOrder && !routeOrder.customer_id);
  const guestEmail = isGuestOrder ? routeOrder?.customer_email : "";
  const [isReloadRequested, setReloadRequested] = useState(false);
  const idToLoad = orderId ?? (isReloadRequested ? routeOrder?.entity_id : undefined);
  const { data, error, isLoading, reload: loadAgain } = useLoad(getOrderById, idToLoad, guestEmail);
  const reload = () => {
    setReloadRequested(true);
    loadAgain();
  };
  useReloadOnAppResume(reload);

  const [hasShopperChangedOrder, setShopperChangedOrder] = useState(false);
  // The old version would offer the same change again, so hide it until the new one is loaded.
  const isOutdated = hasShopperChangedOrder && (isLoading || error !== undefined);
  const order: Order | undefined = isOutdated ? undefined : (data ?? routeOrder);
  return {
    order,
    hasFailed: error !== undefined && !order,
    /** The back end returns a guest's order only with the right e-mail address. */
    isGuestEmailMissing: !isSignedIn && !routeOrder,
    reload,
    reloadAfterChange: () => {
      setShopperChangedOrder(true);
      reload();
    },
  };
}
