import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { getCart, getCartTotals, removeSoldOutItems, type SoldOutItem } from "../../state/cart";
import { getCartSuggestionCoupons } from "../../state/coupon";
import { getWishlist } from "../../state/wishlist";
import { createMultiStepEpic } from "../createEpic";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";
import { removeItemWithRetry } from "./removeItemWithRetry";

export const removeSoldOutItemsEpic = createMultiStepEpic(
  removeSoldOutItems,
  async (items, { unlessCancelled }) => {
    const results = await unlessCancelled(Promise.allSettled(items.map(removeSoldOutItem)));
    const failures = results.filter((result) => result.status === "rejected");
    const messages = new Set(failures.map(({ reason }) => (reason as APIError).message));
    return [
      removeSoldOutItems.success([...messages]),
      ...(CustomerHelper.isSignedIn() ? [getWishlist()] : []),
      getCart(),
      getCartTotals(),
      getCartSuggestionCoupons(),
    ];
  },
  { queue: "cart" },
);

/**
 * Adds a member's item to the wishlist before removing it from the cart. If the wishlist request fails, the item stays
 * in the cart.
 */
async function removeSoldOutItem({ item_id = 0, parent_sku, sku = "" }: SoldOutItem): Promise<void> {
  if (CustomerHelper.isSignedIn()) await WishlistRepository.create().addItemToWishlist(parent_sku || sku);
  await removeItemWithRetry(() => CartRepository.create().deleteItemFromCart(item_id));
}
