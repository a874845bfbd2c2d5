import { deleteItemFromCardStore, getCardStore } from "../../state/cardStore";
import { flow } from "../flow";
import { CardStoreRepository } from "./CardStoreRepository";

const repository = CardStoreRepository.create();

export const cardStoreEpics = {
  getCardStoreEpic: flow(getCardStore, repository.getCardStore),
  deleteItemFromCardStoreEpic: flow(deleteItemFromCardStore, repository.deleteItemFromCardStore, {
    followUps: [getCardStore],
  }),
};
