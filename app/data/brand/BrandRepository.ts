import { CMSItem } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { defineRepository, get } from "../repository";

export const BrandRepository = defineRepository({
  getPopularBrands: () => transformClass(get(MagentoResource.Brand.GetPopularBrand()), CMSItem),
  getFavoriteBrands: () => transformClass(get(MagentoResource.Brand.GetFavoriteBrand()), CMSItem),
});
