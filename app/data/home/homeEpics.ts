import { getCMS, getFlashSale } from "../../state/home.ts";
import { flow } from "../flow.ts";
import { HomeRepository } from "./HomeRepository.ts";

const repository = HomeRepository.create();

export const homeEpics = {
  getCMSEpic: flow(getCMS, repository.getCMS, { policy: "latest-wins" }),
  getFlashSaleEpic: flow(getFlashSale, repository.getFlashSaleTime, { policy: "latest-wins" }),
};
