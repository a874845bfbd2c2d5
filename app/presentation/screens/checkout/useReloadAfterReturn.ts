import { useContext, useEffect, useEffectEvent, useState } from "react";
import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { IsScreenInFrontContext } from "../../components/base/IsScreenInFrontContext";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";

/**
 * Calls `reload` when the shopper returns to the application. While an order is being placed or another screen covers the
 * checkout, this waits, because the response could change what is being ordered, or belong to the next cart.
 */
export function useReloadAfterReturn(reload: () => void): void {
  const [isOutdated, setOutdated] = useState(false);
  const isOrdering = useIsOrderInProgress();
  const canReload = useContext(IsScreenInFrontContext) && !isOrdering;
  useReloadOnAppResume(() => setOutdated(true));
  const reloadOnce = useEffectEvent(() => {
    setOutdated(false);
    reload();
  });
  useEffect(() => {
    if (isOutdated && canReload) reloadOnce();
  }, [isOutdated, canReload]);
}
