import { getCmsBlock } from "../../state/cms";
import { flow } from "../flow";
import { CMSRepository } from "./CMSRepository";

export const cmsEpics = {
  getCmsBlockEpic: flow(getCmsBlock, CMSRepository.create().getCmsBlock, { policy: "latest-wins" }),
};
