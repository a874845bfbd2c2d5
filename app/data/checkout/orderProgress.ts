import { useCallback } from "react";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { applyLoyaltyPoint, selectOrderProgress, setOrderProgress } from "../../state/checkout";
import { type RootState, useAppSelector, useAppStore } from "../store";

export const isOrderInProgress = (state: RootState) => selectOrderProgress(state).data === "ongoing";

export const useIsOrderInProgress = () => useAppSelector(isOrderInProgress);

/**
 * Returns a function that runs an order, from the tap on the pay button until the next screen opens. Meanwhile, no
 * other order can start, not even from a checkout that was opened by a link.
 */
export function useSingleOrder() {
  const { getState, dispatch } = useAppStore();
  return async (placeOrder: () => Promise<void>): Promise<void> => {
    if (isOrderInProgress(getState())) return;
    dispatch(setOrderProgress("ongoing"));
    try {
      await placeOrder();
    } finally {
      if (isOrderInProgress(getState())) dispatch(setOrderProgress());
    }
  };
}

/**
 * Returns a function that gives members their points back when they leave the checkout, and returns whether it did.
 * While an order is pending, the points stay, because the order would otherwise cost more.
 */
export function useRemovePoints() {
  const { getState, dispatch } = useAppStore();
  return useCallback((): boolean => {
    const canRemove = CustomerHelper.isSignedIn() && !selectOrderProgress(getState()).data;
    if (canRemove) dispatch(applyLoyaltyPoint(false));
    return canRemove;
  }, [getState, dispatch]);
}
