import { useCallback, useEffect, useRef } from "react";
import { useLatest } from "../../../data/useLatest";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useOnVisibilityChange } from "../base/useOnVisibilityChange";

type Listed = { id?: number | string; sku?: string };

/** The products that any list has already reported. */
const REPORTED_KEY = "viewItemListSent";

/** How long a product must be visible before it is reported. */
export const IMPRESSION_MS = 1000;

/** Products that become visible within this time are reported together. */
const BATCH_DELAY_MS = 50;

/** Returns the products that no list has reported yet, and marks them as reported. */
export function takeUnreportedProducts<Item extends Listed>(items: readonly Item[]): Item[] {
  const sent = new Set(MemoryGateway.get(REPORTED_KEY) ?? []);
  const keyOf = ({ id, sku }: Item) => `${id}_${sku}`;
  const fresh = items.filter((item) => !sent.has(keyOf(item)));
  if (fresh.length > 0) MemoryGateway.set(REPORTED_KEY, [...sent, ...fresh.map(keyOf)]);
  return fresh;
}

export const clearReportedProducts = () => MemoryGateway.set(REPORTED_KEY, null);

/** Returns a function to call with each visible product. Reports every product once. */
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

/** Calls `onSeen` after at least half of the view has been visible for `IMPRESSION_MS`. */
export function useOnVisibleLongEnough(onSeen: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useOnVisibilityChange((isSeen) => {
    clearTimeout(timer.current);
    if (isSeen) timer.current = setTimeout(onSeen, IMPRESSION_MS);
  });
}
