import { useCallback, useEffect, useRef } from "react";
import { useLatest } from "../../../data/useLatest";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { useSeen } from "../base/useSeen";

type Listed = { id?: number | string; sku?: string };

/** Products that were reported as seen, on whichever list. */
const SENT = "viewItemListSent";

/** How long a product must be in sight. */
export const SIGHT_MS = 1000;

/** Products that come into sight with one movement are reported together. */
const TOGETHER_MS = 50;

/** Those that no list has reported yet; from now on they are. */
export function notYetSeen<Item extends Listed>(items: readonly Item[]): Item[] {
  const sent = new Set(MemoryGateway.get(SENT) ?? []);
  const keyOf = ({ id, sku }: Item) => `${id}_${sku}`;
  const fresh = items.filter((item) => !sent.has(keyOf(item)));
  if (fresh.length > 0) MemoryGateway.set(SENT, [...sent, ...fresh.map(keyOf)]);
  return fresh;
}

export const forgetSeen = () => MemoryGateway.set(SENT, null);

/** Takes products as they are seen, and reports each of them once. */
export function useProductImpressions<Item extends Listed>(report: (items: Item[]) => void) {
  const latest = useLatest(report);
  const seen = useRef<Item[]>([]);
  return useCallback(
    (item: Item) => {
      if (seen.current.push(item) > 1) return;
      setTimeout(() => {
        const fresh = notYetSeen(seen.current.splice(0));
        if (fresh.length > 0) latest.current(fresh);
      }, TOGETHER_MS);
    },
    [latest],
  );
}

/** Calls back once at least half of the view has been in sight for a moment. */
export function useInSight(onSeen: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useSeen((isSeen) => {
    clearTimeout(timer.current);
    if (isSeen) timer.current = setTimeout(onSeen, SIGHT_MS);
  });
}
