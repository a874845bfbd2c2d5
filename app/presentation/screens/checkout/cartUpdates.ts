import { useIsFocused } from "@react-navigation/native";
import { useCallback } from "react";
import { getGuestCartMergeStatus } from "../../../data/cart/useGuestCartMerge";
import { sendRequest } from "../../../data/sendRequest";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useLatestRef } from "../../../data/useLatestRef";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import {
  getCart,
  getCartTotals,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectUpdateCartItem,
} from "../../../state/cart";
import { selectAddCouponToCart, selectDeleteCouponFromCart } from "../../../state/coupon";

const cartChangeSelectors = [
  selectAddCouponToCart,
  selectDeleteCouponFromCart,
  selectAddItemToCart,
  selectUpdateCartItem,
  selectDeleteItemFromCart,
];

/**
 * While the cart is changing, the total on the screen may be outdated and must not be paid. A sign-in also changes the
 * cart, because the guest's cart is merged into the member's.
 */
export function useIsCartChanging(): boolean {
  return useAppSelector(
    (state) =>
      cartChangeSelectors.some((select) => select(state).isFetching) || getGuestCartMergeStatus(state) === "pending",
  );
}

/** Returns a function that reloads the cart, and opens the cart screen if the cart is gone. */
export function useReloadCart(): () => Promise<void> {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // After a sign-in, the member may have no cart until the guest's cart has been merged into a new one.
  const canCartStillAppear = useIsCartChanging();
  const canLeave = useLatestRef(isFocused && !canCartStillAppear);
  return useCallback(async () => {
    dispatch(getCartTotals());
    // This request also updates the Redux state. Its error shows whether the cart still exists.
    await sendRequest(getCart).catch(({ status }: APIError) => {
      const isCartGone = status === 404;
      if (isCartGone && canLeave.current) NavigationController.navigate(Routes.Cart);
    });
  }, [dispatch, canLeave]);
}
