import type { WishlistEntry } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, post, repository } from "../repository";

const resource = MagentoResource.Wishlist;

export const WishlistRepository = repository({
  getWishlist: () => get<WishlistEntry[]>(resource.GetWishlistItems()),
  addItemToWishlist: (sku: string) => post<unknown>(resource.AddToWishlist(sku)),
  /** Takes one id, or several joined by ",". */
  deleteItemFromWishlist: (items: string) => post<unknown>(resource.DeleteItemWishlist(), { items }),
});
