import type { PageNode } from "../domain/catalog/CMSItem";
import { createFeature, defineRequest } from "./feature";

export const cms = createFeature("cmsReducers", {
  /** Takes the identifier of a content block. The slice only contains the latest block. */
  getCmsBlock: defineRequest<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { clearOnNewPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
