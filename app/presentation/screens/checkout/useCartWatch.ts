import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { ask } from "../../../data/ask";
import { useOngoingOrder } from "../../../data/checkout/ongoingOrder";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import {
  getCart,
  getCartTotals,
  selectAddItemToCart,
  selectDeleteItemFromCart,
  selectGetCartTotals,
  selectMergeCart,
  selectUpdateCartItem,
} from "../../../state/cart";
import { selectAddCouponToCart, selectDeleteCouponFromCart } from "../../../state/coupon";
import { getString } from "../../../theme/getString";
import { useNewest } from "../../components/base/useNewest";
import { useReloadOnReturn } from "../../components/base/useReloadOnReturn";
import { useClosedCart, useIsOwnerUnknown } from "../../components/cart/useClosedCart";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** What is on its way into the cart or out of it can be a voucher, a line, or all that a guest had before signing in. */
const changes = [
  selectAddCouponToCart,
  selectDeleteCouponFromCart,
  selectAddItemToCart,
  selectUpdateCartItem,
  selectDeleteItemFromCart,
  selectMergeCart,
];

/** Whether the cart is changing under the checkout: no sum of this moment may be paid. */
export function useIsCartChanging(): boolean {
  const isOwnerUnknown = useIsOwnerUnknown();
  return useAppSelector((state) => changes.some((select) => select(state).isFetching)) || isOwnerUnknown;
}

/**
 * Another window or phone can change the cart meanwhile, or order it: then this page has nothing left to show. Gives the
 * function that finds out.
 */
export function useCartWatch(sumUp: () => void): () => Promise<void> {
  const dispatch = useAppDispatch();
  // Under an order the cart is on its way out.
  const isOrdering = useOngoingOrder();
  const readCart = useCallback(async () => {
    dispatch(getCartTotals());
    await ask(getCart).catch(() => {});
  }, [dispatch]);
  const readAll = useCallback(() => {
    if (isOrdering) return;
    sumUp();
    void readCart();
  }, [isOrdering, sumUp, readCart]);
  useReloadOnReturn(readAll);

  const { data, error } = useAppSelector(selectGetCartTotals);
  const wasFilled = useNewest(data?.items.length ? true : undefined);
  // A member who has just signed in may have had no cart: the guest's goods are on their way.
  const isSettled = !useIsCartChanging() && !isOrdering;
  const isGone = useIsFocused() && isSettled && wasFilled && error?.status === 404;
  const isClosed = useClosedCart();
  useEffect(() => {
    if (!isGone) return;
    if (isClosed) DropDownHolder.showErrorAlert(getString("cartClosed"));
    NavigationController.navigate(Routes.Cart);
  }, [isGone, isClosed]);
  return readCart;
}
