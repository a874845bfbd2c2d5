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
  const [isRefreshing, setRefreshing] = useState(false);
  const latestOnRefresh = useLatest(onRefresh);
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
