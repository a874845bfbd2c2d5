import { useCallback, useEffect, useRef } from "react";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useDebouncedCallback } from "../base/useDebouncedCallback";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";

type ListedProduct = { id?: number | string; sku?: string };

const REPORTED_KEY = "viewItemListSent";

export const MIN_VISIBLE_MS = 1000;

const BATCH_DELAY_MS = 50;

export function takeUnreportedProducts<Item extends ListedProduct>(items: readonly Item[]): Item[] {
  const reportedKeys = new Set(MemoryGateway.get(REPORTED_KEY) ?? []);
  const getKey = ({ id, sku }: Item) => `${id}_${sku}`;
  const unreported = items.filter((item) => !reportedKeys.has(getKey(item)));
  if (unreported.length > 0) MemoryGateway.set(REPORTED_KEY, [...reportedKeys, ...unreported.map(getKey)]);
  return unreported;
}

export const clearReportedProducts = () => MemoryGateway.set(REPORTED_KEY, null);

/** Call the returned function with each product that becomes visible. It reports every product only once. */
export function useProductImpressions<Item extends ListedProduct>(report: (items: Item[]) => void) {
  const batch = useRef<Item[]>([]);
  const reportBatch = useDebouncedCallback(() => {
    const unreported = takeUnreportedProducts(batch.current.splice(0));
    if (unreported.length > 0) report(unreported);
  }, BATCH_DELAY_MS);
  return useCallback(
    (item: Item) => {
      batch.current.push(item);
      reportBatch();
    },
    [reportBatch],
  );
}

/** Calls `onSeen` after at least half of the view has been visible for `MIN_VISIBLE_MS`. */
export function useOnVisibleLongEnough(onSeen: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useOnVisibilityChange((isVisible) => {
    clearTimeout(timer.current);
    if (isVisible) timer.current = setTimeout(onSeen, MIN_VISIBLE_MS);
  });
}
