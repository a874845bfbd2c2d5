import { dispatch } from "../../gateway/dispatch";
import { addItemToWishlist, deleteItemFromWishlist, getWishlist, selectGetWishlist } from "../../state/wishlist";
import { flow, specialFlow } from "../flow";
import { ProductRepository } from "../product/ProductRepository";
import { WishlistRepository } from "./WishlistRepository";

const repository = WishlistRepository.create();

const change = { change: "once", queue: "wishlist", followUps: [getWishlist] } as const;

export const wishlistEpics = {
  /** The list names its products only by id. */
  getWishlistEpic: specialFlow(
    getWishlist,
    async (_, { wait }) => {
      const entries = await wait(repository.getWishlist());
      if (entries.length === 0) return [getWishlist.success(entries)];
      const ids = entries.flatMap(({ product_id }) => product_id ?? []);
      const { items } = await wait(ProductRepository.create().getProductsByIds(ids, true));
      const products = new Map(items.map((product) => [product.id, product]));
      return [
        getWishlist.success(entries.map((entry) => ({ ...entry, product: products.get(Number(entry.product_id)) }))),
      ];
    },
    // A reload that began before a removal would bring the entry back.
    { policy: "latest-wins" },
  ),
  addItemToWishlistEpic: flow(addItemToWishlist, repository.addItemToWishlist, change),
  deleteItemFromWishlistEpic: flow(
    deleteItemFromWishlist,
    async (ids, { wait, read }) => {
      const answer = await wait(repository.deleteItemFromWishlist(ids));
      // The new list can take long, and what is told as removed must have gone.
      const removed = ids.split(",");
      const entries = read(selectGetWishlist).data?.filter((entry) => !removed.includes(entry.wishlist_item_id));
      if (entries) dispatch(getWishlist.success(entries));
      return answer;
    },
    change,
  ),
};
