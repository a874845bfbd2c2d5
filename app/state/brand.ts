/*
 * Declares two requests without a payload, one for popular and one for favorite brands. Each has
 * its own slice, so loading one doesn't replace the other.
 */
import type { PageNode } from "../domain/catalog/CMSItem";
import { defineFeatureState, defineRequest } from "./feature";

export const brand = defineFeatureState("brandReducers", {
  getPopularBrands: defineRequest<void, PageNode>("GET_POPULAR_BRANDS", "getPopularBrandsReducer"),
  getFavoriteBrands: defineRequest<void, PageNode>("GET_FAVORITE_BRANDS", "getFavoriteBrandsReducer"),
});

export const { getPopularBrands, getFavoriteBrands } = brand.creators;

export const { getPopularBrands: selectGetPopularBrands, getFavoriteBrands: selectGetFavoriteBrands } = brand.select;
