import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent } from "react";
import type { CartRecord } from "../../../domain/cart/CartHelper";
import { FacebookGateway } from "../../../integrations/FacebookGateway";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { useSignedIn } from "../../components/base/useSignedIn";

/**
 * Reports the visit, makes the Back button open the cart, and requests an e-mail address from guests who have none yet.
 */
export function useCheckoutScreenEffects(cart?: CartRecord, guestEmail?: string) {
  const report = useEffectEvent(() => {
    GTMGateway.sendScreenViewEvent("CheckoutScreen");
    if (cart) FacebookGateway.sendInitiateCheckoutEvent(cart, "IDR", "Cart");
  });
  useEffect(() => report(), []);

  const isMember = useSignedIn();
  const isFocused = useIsFocused();
  useEffect(() => {
    // Guests can find an order only by its e-mail address. A member may have signed out in another browser tab.
    if (!isFocused || isMember || guestEmail) return;
    // A link can open the checkout in a tab that isn't rendered yet. Until then, `replace` has no effect.
    const timer = setTimeout(() => NavigationController.replace(Routes.MidCheckout));
    return () => clearTimeout(timer);
  }, [isMember, isFocused, guestEmail]);

  useFocusEffect(useCallback(() => backButton.onPress(backToCart), []));
}

function backToCart() {
  NavigationController.navigate(Routes.Cart);
  return true;
}
