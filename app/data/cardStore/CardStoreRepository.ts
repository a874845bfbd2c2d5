import { SavedCard } from "../../domain/payment/paymentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { defineRepository, deleteResource, get } from "../repository";

const resource = MagentoResource.CardStore;

export const CardStoreRepository = defineRepository({
  getCardStore: () => transformClassArray(get(resource.GetCardStoreItems()), SavedCard),
  deleteItemFromCardStore: (publicHash: string) => deleteResource(resource.DeleteItemCardStore(publicHash)),
});
