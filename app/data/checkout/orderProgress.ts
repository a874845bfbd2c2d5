import { useCallback } from "react";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { applyLoyaltyPoint, selectOrderProgress, setOrderProgress } from "../../state/checkout";
import { type RootState, useAppSelector, useAppStore } from "../store";

export const isOrderInProgress = (state: RootState) => selectOrderProgress(state).data === "ongoing";

/** Whether an order is on its way, whichever page began it. */
export const useIsOrderInProgress = () => useAppSelector(isOrderInProgress);

/**
 * Carries out an order, from the press until the shopper is led on. Until then no other one begins: not from the same
 * page, nor from a checkout that a link has opened anew.
 */
export function useSingleOrder() {
  const { getState, dispatch } = useAppStore();
  return async (order: () => Promise<void>): Promise<void> => {
    if (isOrderInProgress(getState())) return;
    dispatch(setOrderProgress("ongoing"));
    try {
      await order();
    } finally {
      if (isOrderInProgress(getState())) dispatch(setOrderProgress());
    }
  };
}

/**
 * A member who leaves the checkout gets the points back, unless an order may still be made with them: it would cost more.
 * Tells whether they come back.
 */
export function useRemovePoints() {
  const { getState, dispatch } = useAppStore();
  return useCallback((): boolean => {
    const isFree = CustomerHelper.isSignedIn() && !selectOrderProgress(getState()).data;
    if (isFree) dispatch(applyLoyaltyPoint(false));
    return isFree;
  }, [getState, dispatch]);
}
