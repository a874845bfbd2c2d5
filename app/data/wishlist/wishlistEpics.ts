import { dispatch } from "../../gateway/dispatch";
import { addItemToWishlist, deleteItemFromWishlist, getWishlist, selectGetWishlist } from "../../state/wishlist";
import { createEpic, createMultiStepEpic } from "../createEpic";
import { ProductRepository } from "../product/ProductRepository";
import { WishlistRepository } from "./WishlistRepository";

const repository = WishlistRepository.create();

const wishlistChangeOptions = { unknownOutcome: "explain", queue: "wishlist", followUps: [getWishlist] } as const;

export const wishlistEpics = {
  /** The back end only returns the products' ids, so load the products, too. */
  getWishlistEpic: createMultiStepEpic(
    getWishlist,
    async (_, { unlessCancelled }) => {
      const entries = await unlessCancelled(repository.getWishlist());
      if (entries.length === 0) return [getWishlist.success(entries)];
      const ids = entries.flatMap(({ product_id }) => product_id ?? []);
      const { items } = await unlessCancelled(ProductRepository.create().getAllProducts("entity_id", ids));
      const products = new Map(items.map((product) => [product.id, product]));
      const wishlist = entries.map((entry) => ({ ...entry, product: products.get(Number(entry.product_id)) }));
      return [getWishlist.success(wishlist)];
    },
    // Ignore older responses, because they could bring back an entry that was removed meanwhile.
    { whileBusy: "replace" },
  ),
  addItemToWishlistEpic: createEpic(addItemToWishlist, repository.addItemToWishlist, wishlistChangeOptions),
  deleteItemFromWishlistEpic: createEpic(
    deleteItemFromWishlist,
    async (ids, { unlessCancelled, readState }) => {
      const response = await unlessCancelled(repository.deleteItemFromWishlist(ids));
      // Remove the entries from the state at once, because reloading the wishlist can take long.
      const removedIds = ids.split(",");
      const wishlist = readState(selectGetWishlist).data;
      const remaining = wishlist?.filter(({ wishlist_item_id }) => !removedIds.includes(wishlist_item_id));
      if (remaining) dispatch(getWishlist.success(remaining));
      return response;
    },
    wishlistChangeOptions,
  ),
};
