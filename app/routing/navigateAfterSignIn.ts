import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";
import type { SignInOrigin } from "./routeParams";

/** Leads a new member on to what they were about to do, and leaves no sign-in page behind for them to go back to. */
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
