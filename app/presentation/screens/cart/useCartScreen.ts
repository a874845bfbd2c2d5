import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { useGuestCartMerge } from "../../../data/cart/useGuestCartMerge";
import { useCanRemovePoints } from "../../../data/checkout/orderProgress";
import { removePointsInBackground } from "../../../data/checkout/pointsRemoval";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { CartItem } from "../../../domain/cart/Cart";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import {
  getCart,
  getCartTotals,
  selectDeleteItemFromCart,
  selectGetCart,
  selectGetCartTotals,
  selectHasSavedItems,
  selectUpdateCartItem,
  setHasSavedItems,
} from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { getCartStatus } from "./cartRules";

const EMPTY_CART: CartRecord = {};

export function useCartScreen() {
  const load = useLoadCart();
  const { status: guestCartMerge, retry: retryGuestCartMerge } = useGuestCartMerge();
  useFocusEffect(retryGuestCartMerge);
  const lacksGuestItems = guestCartMerge === "failed";
  // Two requests load the same cart. The screen shows the response with the totals, which also groups the items into
  // sections. The response without totals is only used for analytics, and to expect items while the totals are loading.
  const totalsRequest = useAppSelector(selectGetCartTotals);
  const cartRequest = useAppSelector(selectGetCart);
  const cart = totalsRequest.data ?? EMPTY_CART;
  const sections = cart.items ?? [];
  const isBusy = useAppSelector((state) =>
    [selectGetCartTotals, selectDeleteItemFromCart, selectUpdateCartItem].some((select) => select(state).isFetching),
  );
  useReportCartView(cartRequest.data?.items);
  useMarkSavedItemsAsSeen(sections.length > 0);
  useTotalsErrorAlert(totalsRequest.error?.message, sections.length > 0);

  return {
    cart,
    sections,
    status: getCartStatus(cartRequest, totalsRequest, guestCartMerge),
    isBusy,
    load,
    lacksGuestItems,
    retry: lacksGuestItems ? retryGuestCartMerge : load,
  };
}

/** Loads the cart when the shopper opens the screen or returns to it. The returned function loads it again. */
function useLoadCart() {
  const dispatch = useAppDispatch();
  const canRemovePoints = useCanRemovePoints();
  const load = useCallback(() => {
    for (const request of [getCartSuggestionCoupons, getCart, getCartTotals]) dispatch(request());
  }, [dispatch]);
  useFocusEffect(
    useCallback(() => {
      GTMGateway.sendScreenViewEvent("CartScreen");
      load();
      // Only the checkout uses points. The amounts in the cart don't include them, so they needn't be loaded again.
      if (canRemovePoints()) removePointsInBackground();
    }, [load, canRemovePoints]),
  );

  const isFocused = useIsFocused();
  // Reload the cart, because it may have been changed or ordered in another browser tab or on another device.
  useReloadOnAppResume(() => isFocused && load());
  return load;
}

function useReportCartView(items: readonly CartItem[] | undefined) {
  useEffect(() => {
    if (!items) return;
    InsiderGateway.sendCartPageEvent(items.flatMap(({ extension_attributes }) => extension_attributes?.product ?? []));
  }, [items]);
}

/** The checkout points out older items that a sign-in has added, but only if the shopper hasn't seen them here. */
function useMarkSavedItemsAsSeen(hasItems: boolean) {
  const dispatch = useAppDispatch();
  const hasSavedItems = useAppSelector(selectHasSavedItems).data === true;
  const isSeen = useIsFocused() && hasItems && hasSavedItems;
  useEffect(() => {
    if (isSeen) dispatch(setHasSavedItems(false));
  }, [isSeen, dispatch]);
}

/** If the totals can't be loaded after a change, the screen still shows the old ones, so show the error. */
function useTotalsErrorAlert(errorMessage: string | undefined, hasItems: boolean) {
  useEffect(() => {
    if (errorMessage !== undefined && hasItems) DropDownHolder.showErrorAlert(errorMessage);
  }, [errorMessage, hasItems]);
}
