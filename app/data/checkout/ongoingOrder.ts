import { selectOrdering, setOrdering } from "../../state/checkout";
import { useAppSelector, useAppStore } from "../store";

/** Whether an order is on its way, whichever page began it. */
export const useOngoingOrder = () => useAppSelector((state) => selectOrdering(state).data === true);

/**
 * Carries out an order, from the press until the shopper is led on. Until then no other one begins: not from the same
 * page, nor from a checkout that a link has opened anew.
 */
export function useOrderAlone() {
  const { getState, dispatch } = useAppStore();
  return async (order: () => Promise<void>): Promise<void> => {
    if (selectOrdering(getState()).data) return;
    dispatch(setOrdering(true));
    try {
      await order();
    } finally {
      dispatch(setOrdering(false));
    }
  };
}
