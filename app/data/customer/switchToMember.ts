import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { dispatch } from "../../gateway/dispatch";
import { getCart, resetCartTotal } from "../../state/cart";
import { rememberGuestItems } from "../cart/savedItems";

/** Also removes the guest's cart from the state, because the member has another one. */
export function switchToMember(): void {
  if (CustomerHelper.isSignedIn()) return;
  rememberGuestItems();
  CartHelper.setQuoteId("");
  CustomerHelper.setSignedIn(true);
  dispatch(getCart.reset());
  dispatch(resetCartTotal());
}
