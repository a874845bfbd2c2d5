import { CMSItem, ContentPage } from "../../domain/catalog/CMSItem";
import { promoRecord } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { defineRepository, get } from "../repository";

const resource = MagentoResource.Promo;

export const PromoRepository = defineRepository({
  getPromo: () => transformClassArray(get(resource.GetPromo()), promoRecord),
  getPromoBanner: () => transformClass(get(resource.GetPromoBanner()), CMSItem),
  getClearanceSales: () => transformClass(get(resource.GetClearanceSales()), ContentPage),
  getClearanceBanner: () => transformClass(get(resource.GetClearanceBanner()), CMSItem),
  getPromoBuyOneGetOne: () => transformClassArray(get(resource.GetPromoBuyOneGetOne()), ""),
});
