import { createContext, useContext, useEffect, useState } from "react";
import { Platform } from "react-native";

const CLOSE_ANIMATION_MS = 500;

/** Adds an entry, and calls `onActive` when the entry becomes active. The returned function removes the entry. */
type EnterQueue = (onActive: () => void) => () => void;

/** Creates a queue in which only the first entry is active. */
export function createModalQueue(): EnterQueue {
  const entries: (() => void)[] = [];
  return (onActive) => {
    entries.push(onActive);
    if (entries.length === 1) onActive();
    return () => {
      const isActive = entries[0] === onActive;
      if (!isActive) {
        entries.splice(entries.indexOf(onActive), 1);
        return;
      }
      // The active entry stays in the queue until its closing animation has ended, so that the next one waits.
      setTimeout(() => {
        entries.shift();
        entries[0]?.();
      }, CLOSE_ANIMATION_MS);
    };
  };
}

/**
 * The layers that open from a screen share this queue. Each layer has its own queue for the layers that open from it.
 */
export const ModalQueueContext = createContext(createModalQueue());

/** iOS ignores a new sheet until the previous one has disappeared, so the new sheet has to wait. */
export const useCanShowModal = Platform.OS === "ios" ? useIsActiveInModalQueue : (isOpen: boolean) => isOpen;

function useIsActiveInModalQueue(isOpen: boolean): boolean {
  const enter = useContext(ModalQueueContext);
  const [isActive, setActive] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    const leave = enter(() => setActive(true));
    return () => {
      setActive(false);
      leave();
    };
  }, [isOpen, enter]);
  return isOpen && isActive;
}
