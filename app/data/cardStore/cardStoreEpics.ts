import { deleteItemFromCardStore, getCardStore } from "../../state/cardStore";
import { createEpic } from "../createEpic";
import { CardStoreRepository } from "./CardStoreRepository";

const repository = CardStoreRepository.create();

export const cardStoreEpics = {
  getCardStoreEpic: createEpic(getCardStore, repository.getCardStore, { whileBusy: "replace" }),
  deleteItemFromCardStoreEpic: createEpic(deleteItemFromCardStore, repository.deleteItemFromCardStore, {
    unknownOutcome: "explain",
    followUps: [getCardStore],
  }),
};
