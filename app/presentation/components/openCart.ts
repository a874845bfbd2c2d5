import { Routes } from "../../config/Routes";
import { dispatch } from "../../gateway/dispatch";
import { NavigationController } from "../../gateway/NavigationController";
import { selectTabBar } from "../../state/general";

/** `screenName` is "cartScreen" on pages that were opened from the cart: they lead back to it. */
export function openCart(screenName?: string) {
  dispatch(selectTabBar(Routes.cartStack));
  // Without the mark of a selected tab the cart shows a way back.
  NavigationController.navigate(screenName === "cartScreen" ? Routes.Cart : Routes.cartStack, { isTabSelected: false });
}
