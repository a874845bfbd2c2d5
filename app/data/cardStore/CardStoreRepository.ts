import type { SavedCard } from "../../domain/records.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { get, remove, repository } from "../repository.ts";

const resource = MagentoResource.CardStore;

export const CardStoreRepository = repository({
  getCardStore: () => get<SavedCard[]>(resource.GetCardStoreItems()),
  deleteItemFromCardStore: (publicHash: string) => remove<boolean>(resource.DeleteItemCardStore(publicHash)),
});
