import { useSyncExternalStore } from "react";

let isOngoing = false;
const listeners = new Set<() => void>();

function setOngoing(value: boolean) {
  isOngoing = value;
  for (const hear of listeners) hear();
}

/**
 * Carries out an order, from the press until the shopper is led on. Until then no other one begins: not from the same
 * page, nor from a checkout that a link has opened anew.
 */
export async function orderAlone(order: () => Promise<void>): Promise<void> {
  if (isOngoing) return;
  setOngoing(true);
  try {
    await order();
  } finally {
    setOngoing(false);
  }
}

function onChange(hear: () => void) {
  listeners.add(hear);
  return () => void listeners.delete(hear);
}

/** Whether an order is on its way, whichever page began it. */
export const useOngoingOrder = () => useSyncExternalStore(onChange, () => isOngoing);
