import { getFavoriteBrands, getPopularBrands } from "../../state/brand";
import { createEpic } from "../createEpic";
import { BrandRepository } from "./BrandRepository";

const repository = BrandRepository.create();

export const brandEpics = {
  getPopularBrandsEpic: createEpic(getPopularBrands, repository.getPopularBrands),
  getFavoriteBrandsEpic: createEpic(getFavoriteBrands, repository.getFavoriteBrands),
};
