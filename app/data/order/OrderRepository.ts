import { createPageRecord } from "../../domain/catalog/contentRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type OrderListFilter, returnRecord, StatusGroup } from "../../domain/order/orderRecords";
import type { ReturnRequest } from "../../domain/order/returnRequest";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { listCriteria, ofCustomer } from "../listCriteria";
import { get, post, put, repository } from "../repository";

const resource = MagentoResource.Order;

export const OrderRepository = repository({
  createFormReturnRefund: (rmaDataObject: ReturnRequest) =>
    post(resource.CreateFormReturnRefund(CustomerHelper.isSignedIn()), { rmaDataObject }),

  /** Puts the lines of a past order into the cart. */
  reOrder: (orderId: number | string) => put(resource.ReOrder(orderId, CustomerHelper.isSignedIn() ? "mine" : "guest")),

  getReturnOrderListing: (currentPage: number, pageSize: number, queryOrder: OrderListFilter) =>
    transformClass(
      get(
        resource.ReturnOrderListing(
          listCriteria({ currentPage, pageSize, filters: ofCustomer(queryOrder), newestBy: "date_requested" }),
        ),
      ),
      createPageRecord(returnRecord),
    ),

  getRmaReturnsGroupStatus: () => transformClassArray(get(resource.RmaReturnsGroupsStatus()), StatusGroup),

  /** How many pieces of an order's line can still be sent back. */
  getQuantityRefundProduct: (itemId: number | string) =>
    transformClass(get(resource.getQuantityRefundProduct(itemId)), 0),
});
