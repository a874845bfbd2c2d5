import type { SavedCard } from "../../domain/payment/paymentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, remove, repository } from "../repository";

const resource = MagentoResource.CardStore;

export const CardStoreRepository = repository({
  getCardStore: () => get<SavedCard[]>(resource.GetCardStoreItems()),
  deleteItemFromCardStore: (publicHash: string) => remove<boolean>(resource.DeleteItemCardStore(publicHash)),
});
