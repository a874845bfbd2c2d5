import { addItemToWishlist, deleteItemFromWishlist, getWishlist } from "../../state/wishlist";
import { flow, specialFlow } from "../flow";
import { ProductRepository } from "../product/ProductRepository";
import { WishlistRepository } from "./WishlistRepository";

const repository = WishlistRepository.create();

const followUps = [getWishlist];

export const wishlistEpics = {
  /** The list names its products only by id. */
  getWishlistEpic: specialFlow(getWishlist, async (_, { wait }) => {
    const entries = await wait(repository.getWishlist());
    if (entries.length === 0) return [getWishlist.success(entries)];
    const ids = entries.map(({ product_id }) => product_id);
    const { items } = await wait(ProductRepository.create().getProductsByIds(ids, true));
    const products = new Map(items.map((product) => [product.id, product]));
    return [
      getWishlist.success(entries.map((entry) => ({ ...entry, product: products.get(Number(entry.product_id)) }))),
    ];
  }),
  addItemToWishlistEpic: flow(addItemToWishlist, repository.addItemToWishlist, { followUps }),
  deleteItemFromWishlistEpic: flow(deleteItemFromWishlist, repository.deleteItemFromWishlist, {
    policy: "drop-while-busy",
    followUps,
  }),
};
