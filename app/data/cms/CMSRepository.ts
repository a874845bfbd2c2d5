import type { PageNode } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { get, repository } from "../repository";

export const CMSRepository = repository({
  getCmsBlock: (identifier: string) => get<PageNode>(MagentoResource.CMS.GetCMSBlock(identifier)),
});
