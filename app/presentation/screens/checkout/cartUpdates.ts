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

/** What is on its way into the cart or out of it can be a voucher, a line, or all that a guest had before signing in. */
const cartChangeSelectors = [
  selectAddCouponToCart,
  selectDeleteCouponFromCart,
  selectAddItemToCart,
  selectUpdateCartItem,
  selectDeleteItemFromCart,
  selectMergeCart,
];

/** Whether the cart is changing under the checkout: no sum of this moment may be paid. */
export function useIsCartChanging(): boolean {
  return useAppSelector(
    (state) => cartChangeSelectors.some((select) => select(state).isFetching) || isCartOwnerUnknown(state),
  );
}

/**
 * Another window or phone can change the cart meanwhile, or order it: then this page has nothing left to show. Gives the
 * function that finds out.
 */
export function useReloadCart(reloadTotals: () => void): () => Promise<void> {
  const dispatch = useAppDispatch();
  // Under an order the cart is on its way out.
  const isOrdering = useIsOrderInProgress();
  // A member who has just signed in may have had no cart: the guest's goods are on their way.
  const isCartChanging = useIsCartChanging();
  const isInFront = useIsFocused();
  const canLeave = useLatest(isInFront && !isCartChanging);
  const reloadCart = useCallback(async () => {
    dispatch(getCartTotals());
    await sendRequest(getCart).catch(({ status }: APIError) => {
      if (status === 404 && canLeave.current) NavigationController.navigate(Routes.Cart);
    });
  }, [dispatch, canLeave]);
  useReloadOnAppResume(() => {
    if (isOrdering) return;
    reloadTotals();
    void reloadCart();
  });
  return reloadCart;
}
