import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";

/** `screenName` is "cartScreen" on pages that were opened from the cart: they lead back to it. */
export function openCart(screenName?: string) {
  if (screenName === "cartScreen") return NavigationController.navigate(Routes.Cart);
  // Without the mark of a selected tab the cart shows a way back.
  NavigationController.navigate(Routes.cartStack, { isTabSelected: false });
  // Its tab may still show a page that was opened from the cart.
  NavigationController.navigate(Routes.Cart);
}
