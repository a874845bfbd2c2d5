import type { PageNode } from "../domain/catalog/CMSItem";
import { defineFeatureState, defineRequest } from "./feature";

export const cms = defineFeatureState("cmsReducers", {
  /** Takes the identifier of a content block. The slice only contains the latest block. */
  getCmsBlock: defineRequest<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { clearOnNewPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
