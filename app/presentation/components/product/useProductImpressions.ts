import { useCallback, useEffect, useRef } from "react";
import { useLatest } from "../../../data/useLatest";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";

type Listed = { id?: number | string; sku?: string };

/** Products that were reported as seen, on whichever list. */
const REPORTED_KEY = "viewItemListSent";

/** How long a product must be in sight. */
export const IMPRESSION_MS = 1000;

/** Products that come into sight with one movement are reported together. */
const BATCH_DELAY_MS = 50;

/** Those that no list has reported yet; from now on they are. */
export function takeUnreportedProducts<Item extends Listed>(items: readonly Item[]): Item[] {
  const sent = new Set(MemoryGateway.get(REPORTED_KEY) ?? []);
  const keyOf = ({ id, sku }: Item) => `${id}_${sku}`;
  const fresh = items.filter((item) => !sent.has(keyOf(item)));
  if (fresh.length > 0) MemoryGateway.set(REPORTED_KEY, [...sent, ...fresh.map(keyOf)]);
  return fresh;
}

export const clearReportedProducts = () => MemoryGateway.set(REPORTED_KEY, null);

/** Takes products as they are seen, and reports each of them once. */
export function useProductImpressions<Item extends Listed>(report: (items: Item[]) => void) {
  const latest = useLatest(report);
  const seen = useRef<Item[]>([]);
  return useCallback(
    (item: Item) => {
      if (seen.current.push(item) > 1) return;
      setTimeout(() => {
        const fresh = takeUnreportedProducts(seen.current.splice(0));
        if (fresh.length > 0) latest.current(fresh);
      }, BATCH_DELAY_MS);
    },
    [latest],
  );
}

/** Calls back once at least half of the view has been in sight for a moment. */
export function useOnVisibleLongEnough(onSeen: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useOnVisibilityChange((isSeen) => {
    clearTimeout(timer.current);
    if (isSeen) timer.current = setTimeout(onSeen, IMPRESSION_MS);
  });
}
