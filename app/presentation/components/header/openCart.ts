import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";

export function openCart(previousScreenName?: string) {
  const isCartBelow = previousScreenName === "cartScreen";
  if (isCartBelow) return NavigationController.navigate(Routes.Cart);
  // `isTabSelected: false` makes the cart show a back button.
  NavigationController.navigate(Routes.cartStack, { isTabSelected: false });
  // The cart's tab may still show another screen, so go back to the cart.
  NavigationController.navigate(Routes.Cart);
}
