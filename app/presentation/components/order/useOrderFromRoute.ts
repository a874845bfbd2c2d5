import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnAppResume } from "../base/useReloadOnAppResume";
import { useSignedIn } from "../base/useSignedIn";

type OrderParams = Pick<ScreenProps<"OrderDetail">["route"]["params"], "orderId" | "order">;

/**
 * The order that a route names. A record that came with its number is the first picture, until the back end's is there;
 * one that came alone was read a moment before, and is renewed when the shopper comes back.
 */
export function useOrderFromRoute({ orderId, order }: OrderParams) {
  const isSignedIn = useSignedIn();
  // An open page may get a new number while the record of the order before is still there.
  const routeOrder =
    order && (orderId === undefined || String(orderId) === String(order.entity_id)) ? order : undefined;
  const id = orderId ?? routeOrder?.entity_id;
  // A member can have ordered as a guest.
  const isOwn = isSignedIn && (!routeOrder || Boolean(routeOrder.customer_id));
  const [isRenewed, setRenewed] = useState(false);
  const requestedId = orderId ?? (isRenewed ? id : undefined);
  const { data, error, isLoading, ...loaded } = useLoad(
    getOrderById,
    requestedId,
    isOwn ? "" : routeOrder?.customer_email,
  );
  const reload = () => {
    setRenewed(true);
    loaded.reload();
  };
  useReloadOnAppResume(reload);

  /** After a change, what was known before would offer the same step again. */
  const [changedId, setChangedId] = useState<typeof id>();
  const isOutdated = changedId !== undefined && changedId === id && (isLoading || error !== undefined);
  const shown: Order | undefined = isOutdated ? undefined : (data ?? routeOrder);
  return {
    order: shown,
    hasFailed: error !== undefined && !shown,
    /** A guest's order can't be asked for without its e-mail address. */
    isGuestEmailMissing: !isSignedIn && !routeOrder,
    reload,
    reloadAfterChange: () => {
      setChangedId(id);
      reload();
    },
  };
}
