import { wishlistEntryRecord } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { defineRepository, getMemberList, post } from "../repository";

const resource = MagentoResource.Wishlist;

export const WishlistRepository = defineRepository({
  getWishlist: () => transformClassArray(getMemberList(resource.GetWishlistItems()), wishlistEntryRecord),
  addItemToWishlist: (sku: string) => post(resource.AddToWishlist(sku)),
  deleteItemFromWishlist: (joinedIds: string) => post(resource.DeleteItemWishlist(), { items: joinedIds }),
});
