import type { PageNode } from "../domain/catalog/CMSItem";
import { feature, request } from "./feature";

export const brand = feature("brandReducers", {
  getPopularBrands: request<void, PageNode>("GET_POPULAR_BRANDS", "getPopularBrandsReducer"),
  getFavoriteBrands: request<void, PageNode>("GET_FAVORITE_BRANDS", "getFavoriteBrandsReducer"),
});

export const { getPopularBrands, getFavoriteBrands } = brand.creators;

export const { getPopularBrands: selectGetPopularBrands, getFavoriteBrands: selectGetFavoriteBrands } = brand.select;
