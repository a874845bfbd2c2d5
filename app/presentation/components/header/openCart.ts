import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";

/** `screenName` is the screen from which the current one was opened. */
export function openCart(screenName?: string) {
  const isCartBelow = screenName === "cartScreen";
  if (isCartBelow) return NavigationController.navigate(Routes.Cart);
  // `isTabSelected: false` makes the cart show a back button.
  NavigationController.navigate(Routes.cartStack, { isTabSelected: false });
  // The cart's tab may still show another screen, so go back to the cart.
  NavigationController.navigate(Routes.Cart);
}
