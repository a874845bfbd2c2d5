import type { PageNode } from "../../domain/catalog/CMSItem";
import type { Promotion } from "../../domain/catalog/contentRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, repository } from "../repository";

const resource = MagentoResource.Promo;

export const PromoRepository = repository({
  getPromo: () => get<Promotion[]>(resource.GetPromo()),
  getPromoBanner: () => get<PageNode>(resource.GetPromoBanner()),
  getClearanceSales: () => get<PageNode>(resource.GetClearanceSales()),
  getClearanceBanner: () => get<PageNode>(resource.GetClearanceBanner()),
  /** A picture's path and the id of the category that it opens. */
  getPromoBuyOneGetOne: () => get<string[]>(resource.GetPromoBuyOneGetOne()),
});
