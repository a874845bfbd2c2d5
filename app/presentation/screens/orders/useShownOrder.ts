import { useState } from "react";
import { useLoad } from "../../../data/useLoad";
import type { Order } from "../../../domain/order/orderRecords";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderById } from "../../../state/customer";
import { useReloadOnReturn } from "../../components/base/useReloadOnReturn";
import { useSignedIn } from "../../components/base/useSignedIn";

type Params = ScreenProps<"OrderDetail">["route"]["params"];

/** The order that the route names: the record that came with it, or else the back end's. */
export function useShownOrder({ orderId, order }: Params) {
  const isSignedIn = useSignedIn();
  // An open page may get a new number while the record of the order before is still there.
  const given = order && (orderId === undefined || String(orderId) === String(order.entity_id)) ? order : undefined;
  const id = orderId ?? given?.entity_id;

  const [changedId, setChangedId] = useState<typeof id>();
  const isChanged = changedId !== undefined && changedId === id;
  // A member can have ordered as a guest.
  const isOwn = isSignedIn && (!given || Boolean(given.customer_id));
  const email = isOwn ? "" : given?.customer_email;
  const { data, error, isLoading, reload } = useLoad(getOrderById, given && !isChanged ? undefined : id, email);
  useReloadOnReturn(reload);

  /** After a change, what was known before would offer the same step again. */
  const isOutdated = isChanged && (isLoading || error !== undefined);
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
