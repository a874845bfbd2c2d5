import {
  getClearanceBanner,
  getClearanceSales,
  getPromo,
  getPromoBanner,
  getPromoBuyOneGetOne,
} from "../../state/promo.ts";
import { flow } from "../flow.ts";
import { PromoRepository } from "./PromoRepository.ts";

const repository = PromoRepository.create();

export const promoEpics = {
  getPromoEpic: flow(getPromo, repository.getPromo),
  getPromoBannerEpic: flow(getPromoBanner, repository.getPromoBanner),
  getClearanceSalesEpic: flow(getClearanceSales, repository.getClearanceSales),
  getClearanceBannerEpic: flow(getClearanceBanner, repository.getClearanceBanner),
  getPromoBuyOneGetOneEpic: flow(getPromoBuyOneGetOne, repository.getPromoBuyOneGetOne),
};
