import { pageOf } from "../../domain/catalog/contentRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { type QueryOrder, returnOrder, StatusGroup } from "../../domain/order/orderRecords";
import type { ReturnForm } from "../../domain/order/returnForm";
import { MagentoResource } from "../../gateway/MagentoResource";
import { transformClass, transformClassArray } from "../../gateway/transformClass";
import { listCriteria, ofCustomer } from "../listCriteria";
import { get, post, put, repository } from "../repository";

const resource = MagentoResource.Order;

export const OrderRepository = repository({
  createFormReturnRefund: (rmaDataObject: ReturnForm) =>
    post(resource.CreateFormReturnRefund(CustomerHelper.isSignedIn()), { rmaDataObject }),

  /** Puts the lines of a past order into the cart. */
  reOrder: (orderId: number | string) => put(resource.ReOrder(orderId, CustomerHelper.isSignedIn() ? "mine" : "guest")),

  getReturnOrderListing: (currentPage: number, pageSize: number, queryOrder: QueryOrder) =>
    transformClass(
      get(
        resource.ReturnOrderListing(
          listCriteria({ currentPage, pageSize, filters: ofCustomer(queryOrder), newestBy: "date_requested" }),
        ),
      ),
      pageOf(returnOrder),
    ),

  getRmaReturnsGroupStatus: () => transformClassArray(get(resource.RmaReturnsGroupsStatus()), StatusGroup),

  /** How many pieces of an order's line can still be sent back. */
  getQuantityRefundProduct: (itemId: number | string) =>
    transformClass(get(resource.getQuantityRefundProduct(itemId)), 0),
});
