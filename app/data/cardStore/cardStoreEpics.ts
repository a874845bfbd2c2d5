import { deleteItemFromCardStore, getCardStore } from "../../state/cardStore";
import { flow } from "../flow";
import { CardStoreRepository } from "./CardStoreRepository";

const repository = CardStoreRepository.create();

export const cardStoreEpics = {
  getCardStoreEpic: flow(getCardStore, repository.getCardStore, { policy: "latest-wins" }),
  deleteItemFromCardStoreEpic: flow(deleteItemFromCardStore, repository.deleteItemFromCardStore, {
    change: "once",
    followUps: [getCardStore],
  }),
};
