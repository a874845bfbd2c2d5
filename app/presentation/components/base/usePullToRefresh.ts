import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useLatest } from "../../../data/useLatest";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { DropDownHolder } from "../feedback/DropDownHolder";

type RefreshState = { isLoading: boolean; error?: APIError; onRefresh: () => void };

/**
 * For `PullToRefresh`: it turns until what the pull has asked for is there. When that can't be had, the shopper is told,
 * since the old list looks as if it were fresh.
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
