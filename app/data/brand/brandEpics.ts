import { getFavoriteBrands, getPopularBrands } from "../../state/brand";
import { flow } from "../flow";
import { BrandRepository } from "./BrandRepository";

const repository = BrandRepository.create();

export const brandEpics = {
  getPopularBrandsEpic: flow(getPopularBrands, repository.getPopularBrands),
  getFavoriteBrandsEpic: flow(getFavoriteBrands, repository.getFavoriteBrands),
};
