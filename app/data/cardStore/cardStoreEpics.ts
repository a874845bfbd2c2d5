import { deleteItemFromCardStore, getCardStore } from "../../state/cardStore.ts";
import { flow } from "../flow.ts";
import { CardStoreRepository } from "./CardStoreRepository.ts";

const repository = CardStoreRepository.create();

export const cardStoreEpics = {
  getCardStoreEpic: flow(getCardStore, repository.getCardStore),
  deleteItemFromCardStoreEpic: flow(deleteItemFromCardStore, repository.deleteItemFromCardStore, {
    followUps: [getCardStore],
  }),
};
