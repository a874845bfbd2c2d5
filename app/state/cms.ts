import type { PageNode } from "../domain/catalog/CMSItem";
import { createFeature, defineRequest } from "./feature";

export const cms = createFeature("cmsReducers", {
  /**
   * Takes the identifier of a content block. Loading another block replaces the current one, because all blocks share
   * one slice.
   */
  getCmsBlock: defineRequest<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { clearOnNewPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
