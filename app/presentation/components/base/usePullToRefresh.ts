import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useLatest } from "../../../data/useLatest";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { DropDownHolder } from "../feedback/DropDownHolder";

type RefreshState = { isLoading: boolean; error?: APIError; onRefresh: () => void };

/**
 * Creates the props of `PullToRefresh`. If a refresh fails, the shopper sees an error message, because the old list
 * looks like a refreshed one.
 */
export function usePullToRefresh({ isLoading, error, onRefresh }: RefreshState) {
  const [isPulled, setPulled] = useState(false);
  const load = useLatest(onRefresh);
  const end = useEffectEvent(() => {
    setPulled(false);
    if (error) DropDownHolder.showErrorAlert(error.message);
  });
  useEffect(() => {
    if (isPulled && !isLoading) end();
  }, [isPulled, isLoading]);
  const pull = useCallback(() => {
    setPulled(true);
    load.current();
  }, [load]);
  return { refreshing: isPulled, onRefresh: pull };
}
