import { Routes } from "../../../config/Routes";
import { dispatch } from "../../../gateway/dispatch";
import { NavigationController } from "../../../gateway/NavigationController";
import { selectTabBar } from "../../../state/general";

/** `screenName` is "cartScreen" on pages that were opened from the cart: they lead back to it. */
export function openCart(screenName?: string) {
  dispatch(selectTabBar(Routes.cartStack));
  // Without the mark of a selected tab the cart shows a way back.
  const params = { isTabSelected: false };
  if (screenName === "cartScreen") NavigationController.navigate(Routes.Cart, params);
  // Its tab may still show a page that was opened from the cart.
  else NavigationController.navigate(Routes.cartStack, { ...params, screen: Routes.Cart, pop: true });
}
