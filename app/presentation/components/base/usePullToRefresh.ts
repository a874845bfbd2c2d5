import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useLatestRef } from "../../../data/useLatestRef";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { DropDownHolder } from "../feedback/DropDownHolder";

type RefreshState = { isLoading: boolean; error?: APIError; onRefresh: () => void };

/**
 * Creates the props of `PullToRefresh`. `onRefresh` must set `isLoading` immediately, otherwise the refresh would count
 * as finished at once.
 */
export function usePullToRefresh({ isLoading, error, onRefresh }: RefreshState) {
  const [isRefreshing, setRefreshing] = useState(false);
  const latestOnRefresh = useLatestRef(onRefresh);
  const finishRefresh = useEffectEvent(() => {
    setRefreshing(false);
    if (error) DropDownHolder.showErrorAlert(error.message);
  });
  useEffect(() => {
    if (isRefreshing && !isLoading) finishRefresh();
  }, [isRefreshing, isLoading]);
  const startRefresh = useCallback(() => {
    setRefreshing(true);
    latestOnRefresh.current();
  }, [latestOnRefresh]);
  return { refreshing: isRefreshing, onRefresh: startRefresh };
}
