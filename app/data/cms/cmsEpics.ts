import { getCmsBlock } from "../../state/cms.ts";
import { flow } from "../flow.ts";
import { CMSRepository } from "./CMSRepository.ts";

export const cmsEpics = {
  getCmsBlockEpic: flow(getCmsBlock, CMSRepository.create().getCmsBlock, { policy: "latest-wins" }),
};
