/*
 * Declares the session requests that load the member's saved cards and delete one by its hash,
 * each with its own slice.
 */
import type { SavedCard } from "../domain/payment/paymentRecords";
import { defineFeatureState, defineSessionRequest } from "./feature";

type PublicHash = string;

export const cardStore = defineFeatureState("cardStoreReducers", {
  getCardStore: defineSessionRequest<void, SavedCard[]>("GET_CARD_STORE", "getCardStoreReducer"),
  deleteItemFromCardStore: defineSessionRequest<PublicHash, unknown>(
    "DELETE_ITEM_FROM_CARD_STORE",
    "deleteItemFromCardStoreReducer",
    { resetType: "RESET_CARD_STORE" },
  ),
});

export const { getCardStore, deleteItemFromCardStore } = cardStore.creators;
/**
 * Resets the outcome of the deletion, because `RESET_CARD_STORE` is set on the delete request, not
 * on `getCardStore`.
 */
export const setdeleteCardStoreData = deleteItemFromCardStore.reset;

export const { getCardStore: selectGetCardStore, deleteItemFromCardStore: selectDeleteItemFromCardStore } =
  cardStore.select;
