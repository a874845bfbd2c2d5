import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getWishlist, selectToRemoveItem } from "../../../state/wishlist";

export async function openWishlist() {
  const openedFrom = getCurrentRouteKey();
  const isMember = await CustomerHelper.checkSignedIn();
  // Right after the app launch, the check takes a moment. Don't open the wishlist if the shopper has opened another
  // screen meanwhile.
  if (getCurrentRouteKey() !== openedFrom) return;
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
