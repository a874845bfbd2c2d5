import type { PageNode } from "../../domain/CMSItem.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { get, repository } from "../repository.ts";

export const CMSRepository = repository({
  getCmsBlock: (identifier: string) => get<PageNode>(MagentoResource.CMS.GetCMSBlock(identifier)),
});
