import type { WishlistEntry } from "../domain/catalog/contentRecords";
import { defineFeatureState, defineLocalState, defineSessionRequest } from "./feature";

export const wishlist = defineFeatureState("wishlistReducers", {
  getWishlist: defineSessionRequest<void, WishlistEntry[]>("GET_WISHLIST", "getWishlistReducer", {
    resetType: "CLEAR_WISHLISH",
  }),
  /** Takes the ids of the entries, joined by ",". */
  deleteItemFromWishlist: defineSessionRequest<string, unknown>(
    "DELETE_ITEM_FROM_WISHLIST",
    "deleteItemFromWishlistReducer",
  ),
  /** Takes the SKU of the product. For a variant, this is the SKU of its parent. */
  addItemToWishlist: defineSessionRequest<string, unknown>("ADD_ITEM_TO_WISHLIST", "addItemToWishlistReducer"),
  selectToRemoveItem: defineLocalState(
    "SELECT_TO_REMOVE_ITEM",
    "selectToRemoveItemReducer",
    (isSelected: boolean) => ({ isSelected }),
    { isSessionData: true },
  ),
  clickItem: defineLocalState("CLICK_ITEM", "clickItemReducer", (entry: unknown) => entry, { isSessionData: true }),
  /** Keeps the clicked entry, but sets `success` to `false`. */
  unclickItem: defineLocalState("UNCLICK_ITEM", "clickItemReducer", (entry: unknown) => entry, {
    extraTransitions: { UNCLICK_ITEM: "failure" },
  }),
});

export const { getWishlist, deleteItemFromWishlist, addItemToWishlist, selectToRemoveItem, clickItem, unclickItem } =
  wishlist.creators;
export const resetWishList = getWishlist.reset;

export const {
  getWishlist: selectGetWishlist,
  deleteItemFromWishlist: selectDeleteItemFromWishlist,
  addItemToWishlist: selectAddItemToWishlist,
} = wishlist.select;

export const isSelectingWishlistEntries = (state: Parameters<typeof selectGetWishlist>[0]): boolean =>
  wishlist.select.selectToRemoveItem(state).data?.isSelected === true;
