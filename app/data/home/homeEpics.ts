import { reloadProfile } from "../../state/customer";
import { exchangePoint, getCMS, getFlashSale } from "../../state/home";
import { createEpic } from "../createEpic";
import { HomeRepository } from "./HomeRepository";

const repository = HomeRepository.create();

export const homeEpics = {
  getCMSEpic: createEpic(getCMS, repository.getCMS, { whileBusy: "replace" }),
  getFlashSaleEpic: createEpic(
    getFlashSale,
    async () => ({ ...(await repository.getFlashSaleTime()), arrivedAt: Date.now() }),
    { whileBusy: "replace" },
  ),
  exchangePointEpic: createEpic(exchangePoint, repository.exchangePoint, {
    unknownOutcome: "explain",
    followUps: [reloadProfile],
  }),
};
