import type { SavedCard } from "../domain/payment/paymentRecords";
import { createFeature, defineMemberRequest } from "./feature";

export const cardStore = createFeature("cardStoreReducers", {
  getCardStore: defineMemberRequest<void, SavedCard[]>("GET_CARD_STORE", "getCardStoreReducer"),
  /** Takes the card's `public_hash`. */
  deleteItemFromCardStore: defineMemberRequest<string, unknown>(
    "DELETE_ITEM_FROM_CARD_STORE",
    "deleteItemFromCardStoreReducer",
    { resetType: "RESET_CARD_STORE" },
  ),
});

export const { getCardStore, deleteItemFromCardStore } = cardStore.creators;
export const setdeleteCardStoreData = deleteItemFromCardStore.reset;

export const { getCardStore: selectGetCardStore, deleteItemFromCardStore: selectDeleteItemFromCardStore } =
  cardStore.select;
