import { useIsFocused } from "@react-navigation/native";
import { useCallback } from "react";
import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import { sendRequest } from "../../../data/sendRequest";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useLatest } from "../../../data/useLatest";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import {
  getCart,
  getCartTotals,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectMergeCart,
  selectUpdateCartItem,
} from "../../../state/cart";
import { selectAddCouponToCart, selectDeleteCouponFromCart } from "../../../state/coupon";
import { isCartOwnerUnknown } from "../../../state/customer";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";

const cartChangeSelectors = [
  selectAddCouponToCart,
  selectDeleteCouponFromCart,
  selectAddItemToCart,
  selectUpdateCartItem,
  selectDeleteItemFromCart,
  selectMergeCart,
];

/** While this is true, the total on the screen may be outdated and must not be paid. */
export function useIsCartChanging(): boolean {
  return useAppSelector(
    (state) => cartChangeSelectors.some((select) => select(state).isFetching) || isCartOwnerUnknown(state),
  );
}

/**
 * Reloads the cart when the shopper returns to the application, because another tab or device may have changed or
 * ordered it. An ordered cart is gone, so the cart screen opens instead of the checkout.
 */
export function useReloadCart(reloadTotals: () => void): () => Promise<void> {
  const dispatch = useAppDispatch();
  const isOrdering = useIsOrderInProgress();
  const isCartChanging = useIsCartChanging();
  const isFocused = useIsFocused();
  // After sign-in, the member may have no cart until the guest's cart is merged. Don't leave the checkout meanwhile.
  const canLeave = useLatest(isFocused && !isCartChanging);
  const reloadCart = useCallback(async () => {
    dispatch(getCartTotals());
    await sendRequest(getCart).catch(({ status }: APIError) => {
      const isCartGone = status === 404;
      if (isCartGone && canLeave.current) NavigationController.navigate(Routes.Cart);
    });
  }, [dispatch, canLeave]);
  useReloadOnAppResume(() => {
    // The back end is about to close the cart.
    if (isOrdering) return;
    reloadTotals();
    void reloadCart();
  });
  return reloadCart;
}
