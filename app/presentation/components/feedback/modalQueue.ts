import { createContext, useContext, useEffect, useState } from "react";
import { Platform } from "react-native";

/** A layer is out of sight by then. */
const CLOSE_ANIMATION_MS = 500;

type Queue = (begin: () => void) => () => void;

/** Lets one after the other begin. Each gets a function that ends its turn, or its waiting. */
export function createModalQueue(): Queue {
  const waiting = new Set<() => void>();
  let isTaken = false;
  const callNext = () => {
    const [next] = waiting;
    isTaken = next !== undefined;
    if (!next) return;
    waiting.delete(next);
    next();
  };
  return (begin) => {
    waiting.add(begin);
    if (!isTaken) callNext();
    return () => {
      const hasWaitedOnly = waiting.delete(begin);
      if (!hasWaitedOnly) setTimeout(callNext, CLOSE_ANIMATION_MS);
    };
  };
}

/** Those over the page have one queue; each layer has another for what opens from it. */
export const ModalQueueContext = createContext(createModalQueue());

/**
 * Whether an open layer can be shown now. iOS shows only one at a time over each page or layer, and silently drops the
 * next when it comes before the last one has gone, as when a sheet leads to another.
 */
export const useCanShowModal = Platform.OS === "ios" ? useQueuedModal : (isOpen: boolean) => isOpen;

function useQueuedModal(isOpen: boolean): boolean {
  const enter = useContext(ModalQueueContext);
  const [hasTurn, setTurn] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    const leave = enter(() => setTurn(true));
    return () => {
      setTurn(false);
      leave();
    };
  }, [isOpen, enter]);
  return isOpen && hasTurn;
}
