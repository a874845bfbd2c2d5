import { MEMORY_GATEWAY } from "../../config/Constants.ts";
import type { PointExchange } from "../../domain/accountRecords.ts";
import { CMSItem } from "../../domain/CMSItem.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { StorageGateway } from "../../gateway/StorageGateway.ts";
import { transformClass } from "../../gateway/transformClass.ts";
import { get, post, repository } from "../repository.ts";

const resource = MagentoResource.Home;

export const HomeRepository = repository({
  /** The content may depend on who asks: the last member of this device, also before the profile is loaded. */
  async getCMS(pageId: string) {
    const userId = await new StorageGateway().get(MEMORY_GATEWAY.USER_ID);
    return transformClass(post(resource.GetCMS(pageId), { customerId: userId ? Number(userId) : "" }), CMSItem);
  },

  getFlashSaleTime: () => transformClass(get(resource.GetFlashSale()), CMSItem),
  exchangePoint: () => post<PointExchange>(resource.ExchangePoint()),
});
