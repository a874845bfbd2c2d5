import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnReturn } from "../base/useReloadOnReturn";
import { useSignedIn } from "../base/useSignedIn";

type Named = Pick<ScreenProps<"OrderDetail">["route"]["params"], "orderId" | "order">;

/**
 * The order that a route names. A record that came with its number is the first picture, until the back end's is there;
 * one that came alone was read a moment before, and is renewed when the shopper comes back.
 */
export function useShownOrder({ orderId, order }: Named) {
  const isSignedIn = useSignedIn();
  // An open page may get a new number while the record of the order before is still there.
  const given = order && (orderId === undefined || String(orderId) === String(order.entity_id)) ? order : undefined;
  const id = orderId ?? given?.entity_id;
  // A member can have ordered as a guest.
  const isOwn = isSignedIn && (!given || Boolean(given.customer_id));
  const [isRenewed, setRenewed] = useState(false);
  const asked = orderId ?? (isRenewed ? id : undefined);
  const { data, error, isLoading, ...loaded } = useLoad(getOrderById, asked, isOwn ? "" : given?.customer_email);
  const reload = () => {
    setRenewed(true);
    loaded.reload();
  };
  useReloadOnReturn(reload);

  /** After a change, what was known before would offer the same step again. */
  const [changedId, setChangedId] = useState<typeof id>();
  const isOutdated = changedId !== undefined && changedId === id && (isLoading || error !== undefined);
  const shown: Order | undefined = isOutdated ? undefined : (data ?? given);
  return {
    order: shown,
    hasFailed: error !== undefined && !shown,
    /** A guest's order can't be asked for without its e-mail address. */
    isOutOfReach: !isSignedIn && !given,
    reload,
    reloadChanged: () => {
      setChangedId(id);
      reload();
    },
  };
}
