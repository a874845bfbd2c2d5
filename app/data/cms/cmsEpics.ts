import { getCmsBlock } from "../../state/cms";
import { createEpic } from "../createEpic";
import { CMSRepository } from "./CMSRepository";

export const cmsEpics = {
  getCmsBlockEpic: createEpic(getCmsBlock, CMSRepository.create().getCmsBlock, { whileBusy: "replace" }),
};
