import { useContext, useEffect, useEffectEvent, useState } from "react";
import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { useRetryOnReconnect } from "../../../data/useRetryOnReconnect";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { IsScreenInFrontContext } from "../../components/base/IsScreenInFrontContext";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";

/**
 * Calls `reload` when the shopper returns to the application. If the last request has failed with `error`, also calls it
 * when the connection returns. While an order is being placed or another screen covers the checkout, this waits, because
 * the response could change what is being ordered, or belong to the next cart.
 */
export function useReloadAfterReturn(reload: () => void, error?: APIError): void {
  const [isOutdated, setOutdated] = useState(false);
  const isOrdering = useIsOrderInProgress();
  const canReload = useContext(IsScreenInFrontContext) && !isOrdering;
  const requestReload = () => setOutdated(true);
  useReloadOnAppResume(requestReload);
  useRetryOnReconnect(error, requestReload);
  const reloadOnce = useEffectEvent(() => {
    setOutdated(false);
    reload();
  });
  useEffect(() => {
    if (isOutdated && canReload) reloadOnce();
  }, [isOutdated, canReload]);
}
