import { CMSItem } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { get, repository } from "../repository";

export const BrandRepository = repository({
  getPopularBrands: () => transformClass(get(MagentoResource.Brand.GetPopularBrand()), CMSItem),
  getFavoriteBrands: () => transformClass(get(MagentoResource.Brand.GetFavoriteBrand()), CMSItem),
});
