import type { WishlistEntry } from "../domain/catalog/contentRecords";
import { createFeature, defineLocalState, defineMemberRequest } from "./feature";

export const wishlist = createFeature("wishlistReducers", {
  getWishlist: defineMemberRequest<void, WishlistEntry[]>("GET_WISHLIST", "getWishlistReducer", {
    resetType: "CLEAR_WISHLISH",
  }),
  /** Takes the ids of the entries, joined by ",". */
  deleteItemFromWishlist: defineMemberRequest<string, unknown>(
    "DELETE_ITEM_FROM_WISHLIST",
    "deleteItemFromWishlistReducer",
  ),
  /** Takes the SKU of the product, of a variant its parent's. */
  addItemToWishlist: defineMemberRequest<string, unknown>("ADD_ITEM_TO_WISHLIST", "addItemToWishlistReducer"),
  /** Whether the wishlist lets the member pick entries to remove. */
  selectToRemoveItem: defineLocalState(
    "SELECT_TO_REMOVE_ITEM",
    "selectToRemoveItemReducer",
    (isSelected: boolean) => ({ isSelected }),
    { isMemberData: true },
  ),
  /** The entry that was touched last while picking. */
  clickItem: defineLocalState("CLICK_ITEM", "clickItemReducer", (entry: unknown) => entry, { isMemberData: true }),
  unclickItem: defineLocalState("UNCLICK_ITEM", "clickItemReducer", (entry: unknown) => entry, { move: "failure" }),
});

export const { getWishlist, deleteItemFromWishlist, addItemToWishlist, selectToRemoveItem, clickItem, unclickItem } =
  wishlist.creators;
export const resetWishList = getWishlist.reset;

// The last two selectors, `wishlist.select.selectToRemoveItem` and `.clickItem`, share their names with the creators.
export const {
  getWishlist: selectGetWishlist,
  deleteItemFromWishlist: selectDeleteItemFromWishlist,
  addItemToWishlist: selectAddItemToWishlist,
} = wishlist.select;
