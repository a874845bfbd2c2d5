import { useCallback } from "react";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { isOrderInProgress, selectOrderProgress, setOrderProgress } from "../../state/checkout";
import { useAppSelector, useAppStore } from "../store";

export const useIsOrderInProgress = () => useAppSelector(isOrderInProgress);

/**
 * Returns a function that runs `placeOrder`, unless another order is in progress. A link can open a second checkout, so
 * the pay button alone can't prevent a second order.
 */
export function useRunSingleOrder() {
  const { getState, dispatch } = useAppStore();
  return async (placeOrder: () => Promise<void>): Promise<void> => {
    if (isOrderInProgress(getState())) return;
    dispatch(setOrderProgress("ongoing"));
    try {
      await placeOrder();
    } finally {
      // Keep the state "outcomeUnknown", which `placeOrder` may have set.
      if (isOrderInProgress(getState())) dispatch(setOrderProgress());
    }
  };
}

/**
 * Returns a function that checks whether the member's points may be removed from the cart. The points stay while an
 * order may still be created, because the order would cost more without them.
 */
export function useCanRemovePoints() {
  const { getState } = useAppStore();
  return useCallback(() => CustomerHelper.isSignedIn() && !selectOrderProgress(getState()).data, [getState]);
}
