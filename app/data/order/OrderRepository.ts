import { createListPageRecord } from "../../domain/catalog/contentRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type OrderListFilter, returnRecord, StatusGroup } from "../../domain/order/orderRecords";
import type { ReturnRequest } from "../../domain/order/returnRequest";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { buildListQuery, buildOrderFilters } from "../listQuery";
import { defineRepository, get, getMemberList, post, put } from "../repository";

const resource = MagentoResource.Order;
const quantityShape = 0;

export const OrderRepository = defineRepository({
  createFormReturnRefund: (rmaDataObject: ReturnRequest) =>
    post(resource.CreateFormReturnRefund(CustomerHelper.isSignedIn()), { rmaDataObject }),

  reOrder: (orderId: number | string) => put(resource.ReOrder(orderId, CustomerHelper.isSignedIn() ? "mine" : "guest")),

  getReturnOrderListing: (currentPage: number, pageSize: number, queryOrder: OrderListFilter) =>
    transformClass(
      getMemberList(
        resource.ReturnOrderListing(
          buildListQuery({
            currentPage,
            pageSize,
            filters: buildOrderFilters(queryOrder),
            newestFirstBy: "date_requested",
          }),
        ),
      ),
      createListPageRecord(returnRecord),
    ),

  getRmaReturnsGroupStatus: () => transformClassArray(getMemberList(resource.RmaReturnsGroupsStatus()), StatusGroup),

  /** Returns how many pieces of an order item the shopper can still send back. */
  getQuantityRefundProduct: (itemId: number | string) =>
    transformClass(get(resource.getQuantityRefundProduct(itemId)), quantityShape),
});
