import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { dispatch } from "../../gateway/dispatch";
import { getCart, resetCartTotal } from "../../state/cart";

/** A member's cart is another one than the guest's: what was known of that tells nothing of this one. */
export function switchToMember(): void {
  if (CustomerHelper.isSignedIn()) return;
  CartHelper.setQuoteId("");
  CustomerHelper.setSignedIn(true);
  for (const forget of [getCart.reset, resetCartTotal]) dispatch(forget());
}
