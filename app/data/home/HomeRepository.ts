import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { CMSItem, ContentPage } from "../../domain/catalog/CMSItem";
import { pointExchangeRecord } from "../../domain/member/accountRecords";
import { MagentoResource } from "../../gateway/MagentoResource";
import { StorageGateway } from "../../gateway/StorageGateway";
import { transformClass } from "../../gateway/transformClass";
import { assertResponse, defineRepository, fetchWithPost, get, post } from "../repository";

const resource = MagentoResource.Home;

export const HomeRepository = defineRepository({
  /**
   * The content can depend on the member. Read the member's id from the storage, because the profile may not be loaded
   * yet. Without a member, the request must equal the one in `scripts/insertEarlyBanner.ts`. Otherwise, browsers load the
   * home page twice.
   */
  async getCMS(pageId: string) {
    const userId = await new StorageGateway().get(MEMORY_GATEWAY.USER_ID);
    const request = fetchWithPost(resource.GetCMS(pageId), { customerId: userId ? Number(userId) : "" });
    return Object.assign(await transformClass(assertResponse(request, Boolean), ContentPage), { pageId });
  },

  getFlashSaleTime: () => transformClass(get(resource.GetFlashSale()), CMSItem),
  exchangePoint: () =>
    assertResponse(
      transformClass(post(resource.ExchangePoint()), pointExchangeRecord),
      (exchange) => exchange?.status !== "FAIL",
    ),
});
