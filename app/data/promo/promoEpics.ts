import {
  getClearanceBanner,
  getClearanceSales,
  getPromo,
  getPromoBanner,
  getPromoBuyOneGetOne,
} from "../../state/promo";
import { flow } from "../flow";
import { PromoRepository } from "./PromoRepository";

const repository = PromoRepository.create();

export const promoEpics = {
  getPromoEpic: flow(getPromo, repository.getPromo),
  getPromoBannerEpic: flow(getPromoBanner, repository.getPromoBanner),
  getClearanceSalesEpic: flow(getClearanceSales, repository.getClearanceSales),
  getClearanceBannerEpic: flow(getClearanceBanner, repository.getClearanceBanner),
  getPromoBuyOneGetOneEpic: flow(getPromoBuyOneGetOne, repository.getPromoBuyOneGetOne),
};
