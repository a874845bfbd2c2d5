import { useState } from "react";
import { CartRepository } from "../../../data/cart/CartRepository";
import { useAppDispatch } from "../../../data/store";
import { WishlistRepository } from "../../../data/wishlist/WishlistRepository";
import type { ProductRecord } from "../../../domain/catalog/Product";
import type { APIError } from "../../../gateway/ResourceDescriptor";
import { getCart, getCartTotals } from "../../../state/cart";
import { getCartSuggestionCoupons } from "../../../state/coupon";
import { getWishlist } from "../../../state/wishlist";
import { useSignedIn } from "../../components/base/useSignedIn";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** Takes sold-out lines out of the cart. A member finds them in the wishlist, so none leaves before it has arrived there. */
export function useSoldOutRemoval() {
  const dispatch = useAppDispatch();
  const isSignedIn = useSignedIn();
  const [isRunning, setRunning] = useState(false);

  const removeLine = async ({ item_id = 0, parent_sku, sku = "" }: ProductRecord) => {
    if (isSignedIn) await WishlistRepository.create().addItemToWishlist(parent_sku || sku);
    await CartRepository.create().deleteItemFromCart(item_id);
  };

  /** Tells whether all of them have gone. */
  const remove = async (lines: ProductRecord[]): Promise<boolean> => {
    setRunning(true);
    const results = await Promise.allSettled(lines.map(removeLine));
    setRunning(false);

    if (isSignedIn) dispatch(getWishlist());
    for (const reload of [getCart, getCartTotals, getCartSuggestionCoupons]) dispatch(reload());
    const failures = results.filter((result) => result.status === "rejected");
    const messages = new Set(failures.map(({ reason }) => (reason as APIError).message));
    for (const message of messages) DropDownHolder.showErrorAlert(message);
    return failures.length === 0;
  };

  return { isRunning, remove };
}
