import type { PageNode } from "../domain/catalog/CMSItem";
import { feature, request } from "./feature";

export const cms = feature("cmsReducers", {
  /** Takes the identifier of the block. All blocks share the slice, so one that is asked for hides the one before. */
  getCmsBlock: request<string, PageNode>("GET_CMS_BLOCK", "getCmsBlockReducer", { ofPayload: true }),
});

export const { getCmsBlock } = cms.creators;

export const { getCmsBlock: selectGetCmsBlock } = cms.select;
