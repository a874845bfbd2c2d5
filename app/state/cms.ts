import type { PageNode } from "../domain/catalog/CMSItem";
import { createFeature, defineRequest } from "./feature";

export const cms = createFeature("cmsReducers", {
  /** Takes the identifier of the block. All blocks share the slice, so one that is asked for hides the one before. */
  getCmsBlock: defineRequest<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { clearOnNewPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
