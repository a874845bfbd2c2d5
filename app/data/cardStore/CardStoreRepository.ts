import { SavedCard } from "../../domain/payment/paymentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClassArray } from "../../gateway/transformClass";
import { defineRepository, deleteResource, getMemberList } from "../repository";

const resource = MagentoResource.CardStore;

export const CardStoreRepository = defineRepository({
  getCardStore: () => transformClassArray(getMemberList(resource.GetCardStoreItems()), SavedCard),
  deleteItemFromCardStore: (publicHash: string) => deleteResource(resource.DeleteItemCardStore(publicHash)),
});
