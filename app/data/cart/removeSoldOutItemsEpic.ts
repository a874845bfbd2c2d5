import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { APIError } from "../../gateway/ResourceDescriptor";
import { appEvents } from "../../platform/appEvents";
import { getCart, getCartTotals, removeSoldOutItems, type SoldOutItem } from "../../state/cart";
import { getCartSuggestionCoupons } from "../../state/coupon";
import { getWishlist } from "../../state/wishlist";
import { getString } from "../../theme/getString";
import { createMultiStepEpic } from "../createEpic";
import { isAccepted, throwUnlessRejected } from "../unknownOutcome";
import { WishlistRepository } from "../wishlist/WishlistRepository";
import { CartRepository } from "./CartRepository";
import { removeItemWithRetry } from "./removeItemWithRetry";

export const removeSoldOutItemsEpic = createMultiStepEpic(
  removeSoldOutItems,
  async (items, { unlessCancelled }) => {
    const namesNotInWishlist: string[] = [];
    let lastRemoval: Promise<unknown> = Promise.resolve();
    const removeItem = async (item: SoldOutItem) => {
      const isInWishlist = !CustomerHelper.isSignedIn() || (await addToWishlist(item));
      const remove = () => removeItemWithRetry(() => CartRepository.create().deleteItemFromCart(item.item_id ?? 0));
      // If items are removed at the same time, the back end's total can still contain some of them. So wait for the
      // previous one, and stop if the back end no longer responds.
      lastRemoval = unlessCancelled(lastRemoval.catch(throwUnlessRejected)).then(remove);
      await lastRemoval;
      if (!isInWishlist) namesNotInWishlist.push(item.name ?? "");
    };
    const results = await unlessCancelled(Promise.allSettled(items.map(removeItem)));
    if (namesNotInWishlist.length > 0) {
      appEvents.emit("failure", getString("removedWithoutWishlist", { names: namesNotInWishlist.join(", ") }));
    }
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

/** Returns false if the back end refuses sold-out products in the wishlist. */
const addToWishlist = ({ parent_sku, sku = "" }: SoldOutItem): Promise<boolean> =>
  isAccepted(WishlistRepository.create().addItemToWishlist(parent_sku || sku));
