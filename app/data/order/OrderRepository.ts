import type { Page } from "../../domain/catalog/contentRecords";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { QueryOrder, ReturnOrder, StatusGroup } from "../../domain/order/orderRecords";
import type { ReturnForm } from "../../domain/order/returnForm";
import { MagentoResource } from "../../gateway/MagentoResource";
import { listCriteria, ofCustomer } from "../listCriteria";
import { get, post, put, repository } from "../repository";

const resource = MagentoResource.Order;

export const OrderRepository = repository({
  createFormReturnRefund: (rmaDataObject: ReturnForm) =>
    post<ReturnOrder>(resource.CreateFormReturnRefund(CustomerHelper.isSignedIn()), { rmaDataObject }),

  /** Puts the lines of a past order into the cart. */
  reOrder: (orderId: number | string) =>
    put<unknown>(resource.ReOrder(orderId, CustomerHelper.isSignedIn() ? "mine" : "guest")),

  getReturnOrderListing: (currentPage: number, pageSize: number, queryOrder: QueryOrder) =>
    get<Page<ReturnOrder>>(
      resource.ReturnOrderListing(
        listCriteria({ currentPage, pageSize, filters: ofCustomer(queryOrder), newestBy: "date_requested" }),
      ),
    ),

  getRmaReturnsGroupStatus: () => get<StatusGroup[]>(resource.RmaReturnsGroupsStatus()),

  /** How many pieces of an order's line can still be sent back. */
  getQuantityRefundProduct: (itemId: number | string) => get<number>(resource.getQuantityRefundProduct(itemId)),
});
