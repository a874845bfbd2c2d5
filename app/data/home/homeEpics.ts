import { getProfile } from "../../state/customer";
import { exchangePoint, getCMS, getFlashSale } from "../../state/home";
import { flow } from "../flow";
import { HomeRepository } from "./HomeRepository";

const repository = HomeRepository.create();

export const homeEpics = {
  getCMSEpic: flow(getCMS, repository.getCMS, { policy: "latest-wins" }),
  getFlashSaleEpic: flow(
    getFlashSale,
    async () => ({ ...(await repository.getFlashSaleTime()), arrivedAt: Date.now() }),
    { policy: "latest-wins" },
  ),
  exchangePointEpic: flow(exchangePoint, repository.exchangePoint, {
    change: "once",
    followUps: [() => getProfile(true)],
  }),
};
