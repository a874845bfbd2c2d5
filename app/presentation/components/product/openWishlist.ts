import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { Routes } from "../../../config/Routes";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { NavigationController } from "../../../gateway/NavigationController";
import { getWishlist, selectToRemoveItem } from "../../../state/wishlist";

/** Opens a fresh wishlist. A guest signs in first, and then comes to it. */
export function openWishlist() {
  if (!CustomerHelper.isSignedIn()) {
    NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, wishlist: true });
    return;
  }
  NavigationController.navigate(Routes.Wishlist);
  dispatch(selectToRemoveItem(false));
  dispatch(getWishlist());
}
