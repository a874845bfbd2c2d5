import { CMSItem } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { get, repository } from "../repository";

export const CMSRepository = repository({
  getCmsBlock: (identifier: string) => transformClass(get(MagentoResource.CMS.GetCMSBlock(identifier)), CMSItem),
});
