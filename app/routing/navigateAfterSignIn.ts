import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { SignInOrigin } from "./routeParams";

/** Continues what the guest was doing when the sign-in screen opened. `closeRoute` replaces that screen. */
export function navigateAfterSignIn({ goToConfirmation, wishlist, products }: SignInOrigin = {}): void {
  if (goToConfirmation) {
    NavigationController.closeRoute(Routes.Authen);
    goToConfirmation();
  } else if (wishlist) {
    NavigationController.closeRoute(Routes.Authen, Routes.Wishlist, { products });
  } else {
    NavigationController.navigateWithReset(Routes.Home);
  }
}
