import { createContext, useContext, useEffect, useState } from "react";
import { Platform } from "react-native";

const CLOSE_ANIMATION_MS = 500;

/** Adds a modal, and calls `onActive` when the modal may open. The returned function removes the modal. */
type EnterQueue = (onActive: () => void) => () => void;

/** Creates a queue in which only the first modal is active. */
export function createModalQueue(): EnterQueue {
  const modals: { onActive: () => void }[] = [];
  const activateNext = () => {
    modals.shift();
    modals[0]?.onActive();
  };
  return function enter(onActive) {
    const modal = { onActive };
    modals.push(modal);
    const isActive = () => modals[0] === modal;
    if (isActive()) onActive();
    return function leave() {
      // The active modal stays in the queue until its closing animation has ended, so that the next one waits.
      if (isActive()) setTimeout(activateNext, CLOSE_ANIMATION_MS);
      else modals.splice(modals.indexOf(modal), 1);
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
