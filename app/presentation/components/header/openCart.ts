import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";

/** Pass "cartScreen" as `screenName` if the screen was opened from the cart, to go back to that cart. */
export function openCart(screenName?: string) {
  if (screenName === "cartScreen") return NavigationController.navigate(Routes.Cart);
  // `isTabSelected: false` makes the cart show a back button.
  NavigationController.navigate(Routes.cartStack, { isTabSelected: false });
  // The cart's tab may still show another screen, so go back to the cart.
  NavigationController.navigate(Routes.Cart);
}
