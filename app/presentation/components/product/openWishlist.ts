import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getWishlist, selectToRemoveItem } from "../../../state/wishlist";

/** Opens a fresh wishlist. A guest signs in first, and then comes to it. */
export async function openWishlist() {
  const from = getCurrentRouteKey();
  const isMember = await CustomerHelper.checkSignedIn();
  // When the shop has just started this takes a moment, and the shopper may have gone on.
  if (getCurrentRouteKey() !== from) return;
  if (!isMember) {
    NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, wishlist: true });
    return;
  }
  NavigationController.navigate(Routes.Wishlist);
  dispatch(selectToRemoveItem(false));
  dispatch(getWishlist());
}

const { navigationRef } = NavigationController;

const getCurrentRouteKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
