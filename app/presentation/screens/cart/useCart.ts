import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useMemo } from "react";
import { useRemovePoints } from "../../../data/checkout/orderProgress";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { useSessionId } from "../../../data/useSessionId";
import type { CartItem } from "../../../domain/cart/Cart";
import { CartHelper } from "../../../domain/cart/CartHelper";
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
import { getProfile, isCartOwnerUnknown, selectCustomer } from "../../../state/customer";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../components/base/useSignedIn";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { type CartReadiness, getCartItems, getCartStatus } from "./cartRules";

/** The cart as the shopper sees it, loaded anew each time the screen comes to the front. */
export function useCart() {
  const dispatch = useAppDispatch();
  const takePointsBack = useRemovePoints();
  const load = useCallback(() => {
    for (const request of [getCartSuggestionCoupons, getCart, getCartTotals]) dispatch(request());
  }, [dispatch]);
  useFocusEffect(
    useCallback(() => {
      GTMGateway.sendScreenViewEvent("CartScreen");
      load();
      // Points are spent in the checkout only.
      takePointsBack();
    }, [load, takePointsBack]),
  );

  const isFocused = useIsFocused();
  // Another window or phone can have ordered the cart meanwhile, or filled it.
  useReloadOnAppResume(() => isFocused && load());

  const lines = useAppSelector(selectGetCart);
  const totals = useAppSelector(selectGetCartTotals);
  const sections = useMemo(() => getCartItems(totals.data, lines.data), [totals.data, lines.data]);
  const cart = useMemo(() => ({ ...totals.data, items: sections }), [totals.data, sections]);
  const isBusy = useAppSelector((state) =>
    [selectGetCartTotals, selectDeleteItemFromCart, selectUpdateCartItem].some((select) => select(state).isFetching),
  );
  const readiness = useCartReadiness();
  useReportCartView(lines.data?.items);
  useStaleTotalAlert(totals.error?.message, sections.length > 0);

  return {
    cart,
    sections,
    status: getCartStatus(lines, totals, readiness),
    isBusy,
    load,
    // The guest's goods follow the profile.
    retry: () => (readiness === "incomplete" ? dispatch(getProfile()) : load()),
  };
}

function useCartReadiness(): CartReadiness {
  const session = useSessionId();
  const isMember = useSignedIn();
  const { data } = useAppSelector(selectCustomer);
  const isOwnerUnknown = useAppSelector(isCartOwnerUnknown);
  const isMerging = useAppSelector((state) => selectMergeCart(state).isFetching);
  if (!session || isMerging || isOwnerUnknown) return "pending";
  // Without the profile, or after a failed merge, what the member had as a guest still waits on the device.
  return isMember && (!data || CartHelper.guestCartId() !== "") ? "incomplete" : "ready";
}

/** The marketing service hears of each cart that is loaded while the screen stands. */
function useReportCartView(items: readonly CartItem[] | undefined) {
  useEffect(() => {
    if (!items) return;
    InsiderGateway.sendCartPageEvent(items.flatMap(({ extension_attributes }) => extension_attributes?.product ?? []));
  }, [items]);
}

/** A change may have gone through although the new sum could not be read: then the page shows the old one. */
function useStaleTotalAlert(errorMessage: string | undefined, hasItems: boolean) {
  useEffect(() => {
    if (errorMessage !== undefined && hasItems) DropDownHolder.showErrorAlert(errorMessage);
  }, [errorMessage, hasItems]);
}
