import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent } from "react";
import { useGuestCartMerge } from "../../../data/cart/useGuestCartMerge";
import { useIsOrderInProgress } from "../../../data/checkout/orderProgress";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../../components/base/useSignedIn";

export function useReportCheckoutOpened(cart?: CartRecord) {
  const report = useEffectEvent(() => {
    GTMGateway.sendScreenViewEvent("CheckoutScreen");
    // If a link has opened the checkout, the cart may still be loading. In that case, this event isn't sent.
    if (cart) FacebookGateway.sendInitiateCheckoutEvent(cart);
  });
  useEffect(() => report(), []);
}

/** Guests without an e-mail address are redirected to the screen that requests one. */
export function useRequireGuestEmail(guestEmail?: string) {
  const isGuestEmailMissing = !useSignedIn() && !guestEmail;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || !isGuestEmailMissing) return;
    // `replace` has no effect until the tab is rendered, which takes a moment if a link has opened the checkout.
    const timer = setTimeout(() => NavigationController.replace(Routes.MidCheckout));
    return () => clearTimeout(timer);
  }, [isFocused, isGuestEmailMissing]);
}

/**
 * If the guest's items couldn't be moved to the member's cart, opens the cart, which says so. A shopper who comes from
 * there can order the other items.
 */
export function useOpenCartAfterFailedMerge(hasSeenCart: boolean) {
  const hasMergeFailed = useGuestCartMerge().status === "failed";
  const isOrdering = useIsOrderInProgress();
  const mustOpenCart = useIsFocused() && hasMergeFailed && !hasSeenCart && !isOrdering;
  useEffect(() => {
    if (mustOpenCart) openCart();
  }, [mustOpenCart]);
}

export function useOpenCartOnBack() {
  useFocusEffect(useCallback(() => backButton.onPress(openCart), []));
}

function openCart() {
  NavigationController.navigate(Routes.Cart);
  return true;
}
