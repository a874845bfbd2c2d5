import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { dispatch } from "../../gateway/dispatch";
import { getCart, resetCartTotal } from "../../state/cart";

/** The member has another cart than the guest, so the guest's cart must not stay in the state. */
export function switchToMember(): void {
  if (CustomerHelper.isSignedIn()) return;
  CartHelper.setQuoteId("");
  CustomerHelper.setSignedIn(true);
  dispatch(getCart.reset());
  dispatch(resetCartTotal());
}
