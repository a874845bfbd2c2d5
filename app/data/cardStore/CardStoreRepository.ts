import { SavedCard } from "../../domain/payment/paymentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { defineRepository, deleteResource, getMemberList } from "../repository";

const resource = MagentoResource.CardStore;

export const CardStoreRepository = defineRepository({
  getCardStore: async () => {
    const cards = await transformClassArray(getMemberList(resource.GetCardStoreItems()), SavedCard);
    // The back end keeps deleted cards.
    return cards.filter(({ is_active }) => is_active);
  },
  deleteItemFromCardStore: (publicHash: string) => deleteResource(resource.DeleteItemCardStore(publicHash)),
});
