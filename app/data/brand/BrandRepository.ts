import type { PageNode } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, repository } from "../repository";

export const BrandRepository = repository({
  getPopularBrands: () => get<PageNode>(MagentoResource.Brand.GetPopularBrand()),
  getFavoriteBrands: () => get<PageNode>(MagentoResource.Brand.GetFavoriteBrand()),
});
