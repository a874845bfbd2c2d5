import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import {
  getAllCategories,
  getCategory,
  getCategoryById,
  getCategoryListing,
  getCategoryTree,
  getFeatureCategory,
  getKlevuSearchBanner,
} from "../../state/category";
import { createEpic } from "../createEpic";
import { CategoryRepository } from "./CategoryRepository";

const repository = CategoryRepository.create();

export const categoryEpics = {
  getCategoryListingEpic: createEpic(getCategoryListing, repository.getCategoryListing),
  getCategoryEpic: createEpic(getCategory, repository.getCategory),
  getCategoryByIdEpic: createEpic(getCategoryById, repository.getCategoryById, { whileBusy: "replace" }),
  getFeatureCategoryEpic: createEpic(getFeatureCategory, repository.getFeatureCategory, { whileBusy: "replace" }),
  getAllCategoriesEpic: createEpic(getAllCategories, repository.getAllCategories, {
    beforeSuccess: (categories) => MemoryGateway.set(MEMORY_GATEWAY.ALL_CATEGORIES, categories),
  }),
  getCategoryTreeEpic: createEpic(getCategoryTree, repository.getCategoryTree, {
    beforeSuccess: (tree) => MemoryGateway.set(MEMORY_GATEWAY.CATEGORY_TREE, tree),
  }),
  getKlevuSearchBannerDataEpic: createEpic(getKlevuSearchBanner, repository.getKlevuSearchBannerData),
};
