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
import { flow } from "../flow";
import { CategoryRepository } from "./CategoryRepository";

const repository = CategoryRepository.create();

export const categoryEpics = {
  getCategoryListingEpic: flow(getCategoryListing, repository.getCategoryListing),
  getCategoryEpic: flow(getCategory, repository.getCategory),
  getCategoryByIdEpic: flow(getCategoryById, repository.getCategoryById, { policy: "latest-wins" }),
  getFeatureCategoryEpic: flow(getFeatureCategory, repository.getFeatureCategory, { policy: "latest-wins" }),
  getAllCategoriesEpic: flow(getAllCategories, repository.getAllCategories, {
    before: (categories) => MemoryGateway.set(MEMORY_GATEWAY.ALL_CATEGORIES, categories),
  }),
  getCategoryTreeEpic: flow(getCategoryTree, repository.getCategoryTree, {
    before: (tree) => MemoryGateway.set(MEMORY_GATEWAY.CATEGORY_TREE, tree),
  }),
  getKlevuSearchBannerDataEpic: flow(getKlevuSearchBanner, repository.getKlevuSearchBannerData),
};
