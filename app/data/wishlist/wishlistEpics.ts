import { addItemToWishlist, deleteItemFromWishlist, getWishlist } from "../../state/wishlist";
import { specialFlow } from "../flow";
import { ProductRepository } from "../product/ProductRepository";
import { inDoubt } from "../surely";
import { WishlistRepository } from "./WishlistRepository";

const repository = WishlistRepository.create();

/** Also of a change that nobody has answered the list tells what has become of it. */
const change = (request: typeof addItemToWishlist, send: (payload: string) => Promise<unknown>) =>
  specialFlow(
    request,
    async (payload, { wait }) => [
      await wait(inDoubt(send(payload)).then(request.success, request.failure)),
      getWishlist(),
    ],
    { queue: "wishlist" },
  );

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
  addItemToWishlistEpic: change(addItemToWishlist, repository.addItemToWishlist),
  deleteItemFromWishlistEpic: change(deleteItemFromWishlist, repository.deleteItemFromWishlist),
};
