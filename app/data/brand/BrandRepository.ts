import type { PageNode } from "../../domain/CMSItem.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { get, repository } from "../repository.ts";

export const BrandRepository = repository({
  getPopularBrands: () => get<PageNode>(MagentoResource.Brand.GetPopularBrand()),
  getFavoriteBrands: () => get<PageNode>(MagentoResource.Brand.GetFavoriteBrand()),
});
