import { AUTHEN_TYPE } from "../config/memberConstants";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getWishlist, selectToRemoveItem } from "../state/wishlist";

export async function openWishlist() {
  const openedFrom = NavigationController.getVisibleScreenKey();
  const isMember = await CustomerHelper.checkSignedIn();
  // Right after the app launch, the check takes a moment, and the shopper may have opened another screen meanwhile.
  if (NavigationController.getVisibleScreenKey() !== openedFrom) return;
  if (!isMember) return NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, wishlist: true });
  NavigationController.navigate(Routes.Wishlist);
  // An earlier visit may have left a selection of items to remove.
  dispatch(selectToRemoveItem(false));
  dispatch(getWishlist());
}
