import {
  getClearanceBanner,
  getClearanceSales,
  getPromo,
  getPromoBanner,
  getPromoBuyOneGetOne,
} from "../../state/promo";
import { createEpic } from "../createEpic";
import { PromoRepository } from "./PromoRepository";

const repository = PromoRepository.create();

export const promoEpics = {
  getPromoEpic: createEpic(getPromo, repository.getPromo),
  getPromoBannerEpic: createEpic(getPromoBanner, repository.getPromoBanner),
  getClearanceSalesEpic: createEpic(getClearanceSales, repository.getClearanceSales),
  getClearanceBannerEpic: createEpic(getClearanceBanner, repository.getClearanceBanner),
  getPromoBuyOneGetOneEpic: createEpic(getPromoBuyOneGetOne, repository.getPromoBuyOneGetOne),
};
