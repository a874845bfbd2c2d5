import { CMSItem } from "../../domain/catalog/CMSItem";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass } from "../../gateway/transformClass";
import { defineRepository, get } from "../repository";

export const CMSRepository = defineRepository({
  getCmsBlock: (identifier: string) => transformClass(get(MagentoResource.CMS.GetCMSBlock(identifier)), CMSItem),
});
