import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent } from "react";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../../components/base/useSignedIn";

/** What is reported of a visit to the checkout, and where its ways out lead. */
export function useCheckoutScreenEffects(cart?: CartRecord, guestEmail?: string) {
  const report = useEffectEvent(() => {
    GTMGateway.sendScreenViewEvent("CheckoutScreen");
    if (cart) FacebookGateway.sendInitiateCheckoutEvent(cart, "IDR", "Cart");
  });
  useEffect(() => report(), []);

  const isMember = useSignedIn();
  const isInFront = useIsFocused();
  useEffect(() => {
    // An order without an e-mail address could never be found again. The member can have signed out in another tab.
    if (!isInFront || isMember || guestEmail) return;
    // A link can open the cart's tab with this page, and a tab follows only once it is drawn.
    const timer = setTimeout(() => NavigationController.replace(Routes.MidCheckout));
    return () => clearTimeout(timer);
  }, [isMember, isInFront, guestEmail]);

  useFocusEffect(useCallback(() => backButton.onPress(backToCart), []));
}

function backToCart() {
  NavigationController.navigate(Routes.Cart);
  return true;
}
