import { Routes } from "../config/Routes";
import type { ProductRecord } from "../domain/catalog/Product";
import { NavigationController } from "../gateway/NavigationController";

/** Why a guest was asked to sign in. */
export type SignInOrigin = { wishlist?: boolean; products?: ProductRecord; goToConfirmation?: () => void };

/** Leads a new member on to what they were about to do, and leaves no sign-in page behind for them to go back to. */
export function goOnAfterSignIn({ goToConfirmation, wishlist, products }: SignInOrigin = {}): void {
  if (goToConfirmation) {
    NavigationController.replaceFrom(Routes.Authen);
    goToConfirmation();
  } else if (wishlist) {
    NavigationController.replaceFrom(Routes.Authen, Routes.Wishlist, { products });
  } else {
    NavigationController.navigateWithReset(Routes.Home);
  }
}
