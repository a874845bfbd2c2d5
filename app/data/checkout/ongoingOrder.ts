import { useCallback } from "react";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { applyLoyaltyPoint, selectOrdering, setOrdering } from "../../state/checkout";
import { type RootState, useAppSelector, useAppStore } from "../store";

export const isOngoing = (state: RootState) => selectOrdering(state).data === "ongoing";

/** Whether an order is on its way, whichever page began it. */
export const useOngoingOrder = () => useAppSelector(isOngoing);

/**
 * Carries out an order, from the press until the shopper is led on. Until then no other one begins: not from the same
 * page, nor from a checkout that a link has opened anew.
 */
export function useOrderAlone() {
  const { getState, dispatch } = useAppStore();
  return async (order: () => Promise<void>): Promise<void> => {
    if (isOngoing(getState())) return;
    dispatch(setOrdering("ongoing"));
    try {
      await order();
    } finally {
      if (isOngoing(getState())) dispatch(setOrdering());
    }
  };
}

/**
 * A member who leaves the checkout gets the points back, unless an order may still be made with them: it would cost more.
 * Tells whether they come back.
 */
export function useTakePointsBack() {
  const { getState, dispatch } = useAppStore();
  return useCallback((): boolean => {
    const isFree = CustomerHelper.isSignedIn() && !selectOrdering(getState()).data;
    if (isFree) dispatch(applyLoyaltyPoint(false));
    return isFree;
  }, [getState, dispatch]);
}
