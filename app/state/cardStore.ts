import type { SavedCard } from "../domain/payment/paymentRecords";
import { feature, memberRequest } from "./feature";

export const cardStore = feature("cardStoreReducers", {
  getCardStore: memberRequest<void, SavedCard[]>("GET_CARD_STORE", "getCardStoreReducer"),
  /** Takes the card's public hash. */
  deleteItemFromCardStore: memberRequest<string, unknown>(
    "DELETE_ITEM_FROM_CARD_STORE",
    "deleteItemFromCardStoreReducer",
    { reset: "RESET_CARD_STORE" },
  ),
});

export const { getCardStore, deleteItemFromCardStore } = cardStore.creators;
export const setdeleteCardStoreData = deleteItemFromCardStore.reset;

export const { getCardStore: selectGetCardStore, deleteItemFromCardStore: selectDeleteItemFromCardStore } =
  cardStore.select;
