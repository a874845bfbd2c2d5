import { getFavoriteBrands, getPopularBrands } from "../../state/brand.ts";
import { flow } from "../flow.ts";
import { BrandRepository } from "./BrandRepository.ts";

const repository = BrandRepository.create();

export const brandEpics = {
  getPopularBrandsEpic: flow(getPopularBrands, repository.getPopularBrands),
  getFavoriteBrandsEpic: flow(getFavoriteBrands, repository.getFavoriteBrands),
};
