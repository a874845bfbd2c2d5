import { useCallback } from "react";
import { CartHelper } from "../../domain/cart/CartHelper";
import { selectMergeCart } from "../../state/cart";
import { getProfile, isFirstProfileLoading, selectCustomer } from "../../state/customer";
import { type RootState, useAppSelector, useAppStore } from "../store";
import { useSessionId } from "../useSessionId";

/** If the merge has failed, the member's cart lacks the items that the shopper chose before the sign-in. */
export type GuestCartMergeStatus = "pending" | "failed" | "done";

/**
 * After a sign-in, the application loads the profile, and then moves the guest's items to the member's cart. If the
 * profile can't be loaded or the items can't be moved, `retry` repeats both steps.
 */
export function useGuestCartMerge(): { status: GuestCartMergeStatus; retry: () => void } {
  const { getState, dispatch } = useAppStore();
  const isSessionKnown = useSessionId() !== undefined;
  const status = useAppSelector(getGuestCartMergeStatus);
  const retry = useCallback(() => {
    if (getGuestCartMergeStatus(getState()) === "failed") dispatch(getProfile());
  }, [getState, dispatch]);
  return { status: isSessionKnown ? status : "pending", retry };
}

export function getGuestCartMergeStatus(state: RootState): GuestCartMergeStatus {
  const isUnmerged = CartHelper.isGuestCartUnmerged();
  const isRetrying = isUnmerged && selectCustomer(state).isFetching;
  if (isRetrying || isFirstProfileLoading(state) || selectMergeCart(state).isFetching) return "pending";
  return isUnmerged ? "failed" : "done";
}
