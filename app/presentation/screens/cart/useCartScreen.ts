import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { useRemovePointsFromCart } from "../../../data/checkout/orderProgress";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSessionId } from "../../../data/useSessionId";
import type { CartItem } from "../../../domain/cart/Cart";
import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import {
  getCart,
  getCartTotals,
  selectDeleteItemFromCart,
  selectGetCart,
  selectGetCartTotals,
  selectMergeCart,
  selectUpdateCartItem,
} from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import { getProfile, isFirstProfileLoading, selectCustomer } from "../../../state/customer";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../components/base/useSignedIn";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { getCartStatus, type MergeStatus } from "./cartRules";

const EMPTY_CART: CartRecord = {};

export function useCartScreen() {
  const dispatch = useAppDispatch();
  const removePoints = useRemovePointsFromCart();
  const load = useCallback(() => {
    for (const request of [getCartSuggestionCoupons, getCart, getCartTotals]) dispatch(request());
  }, [dispatch]);
  useFocusEffect(
    useCallback(() => {
      GTMGateway.sendScreenViewEvent("CartScreen");
      load();
      // Remove the points that were applied in the checkout, because they can only be used there.
      removePoints();
    }, [load, removePoints]),
  );

  const isFocused = useIsFocused();
  // Reload the cart, because it may have been changed or ordered in another browser tab or on another device.
  useReloadOnAppResume(() => isFocused && load());

  const cartSlice = useAppSelector(selectGetCart);
  const totalsSlice = useAppSelector(selectGetCartTotals);
  // The response with the totals also contains the cart's items, grouped into the sections of the screen.
  const cart = totalsSlice.data ?? EMPTY_CART;
  const sections = cart.items ?? [];
  const isBusy = useAppSelector((state) =>
    [selectGetCartTotals, selectDeleteItemFromCart, selectUpdateCartItem].some((select) => select(state).isFetching),
  );
  const guestCartMerge = useGuestCartMerge();
  useReportCartView(cartSlice.data?.items);
  useTotalsErrorAlert(totalsSlice.error?.message, sections.length > 0);

  return {
    cart,
    sections,
    status: getCartStatus(cartSlice, totalsSlice, guestCartMerge),
    isBusy,
    load,
    // A failed merge is repeated each time the profile has loaded.
    retry: () => (guestCartMerge === "failed" ? dispatch(getProfile()) : load()),
  };
}

/** After a sign-in, the guest's items are moved to the member's cart as soon as the profile has loaded. */
function useGuestCartMerge(): MergeStatus {
  const isSessionKnown = useSessionId() !== undefined;
  const isMember = useSignedIn();
  const { data: profile } = useAppSelector(selectCustomer);
  const isProfileLoading = useAppSelector(isFirstProfileLoading);
  const isMerging = useAppSelector((state) => selectMergeCart(state).isFetching);
  if (!isSessionKnown || isProfileLoading || isMerging) return "pending";
  if (!isMember) return "done";
  // A successful merge deletes the id of the guest's cart.
  const isMerged = CartHelper.guestCartId() === "";
  return profile && isMerged ? "done" : "failed";
}

function useReportCartView(items: readonly CartItem[] | undefined) {
  useEffect(() => {
    if (!items) return;
    InsiderGateway.sendCartPageEvent(items.flatMap(({ extension_attributes }) => extension_attributes?.product ?? []));
  }, [items]);
}

/** If the totals can't be loaded after a change, the screen still shows the old ones, so show the error. */
function useTotalsErrorAlert(errorMessage: string | undefined, hasItems: boolean) {
  useEffect(() => {
    if (errorMessage !== undefined && hasItems) DropDownHolder.showErrorAlert(errorMessage);
  }, [errorMessage, hasItems]);
}
