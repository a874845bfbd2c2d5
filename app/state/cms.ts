import type { PageNode } from "../domain/catalog/CMSItem";
import { createFeature, defineRequest } from "./feature";

export const cms = createFeature("cmsReducers", {
  /**
   * Takes the identifier of the block. All blocks share one slice, so loading another block replaces the current one.
   */
  getCmsBlock: defineRequest<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { clearOnNewPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
