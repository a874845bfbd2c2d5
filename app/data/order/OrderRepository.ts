import { CustomerHelper } from "../../domain/CustomerHelper.ts";
import type { Page } from "../../domain/contentRecords.ts";
import type { QueryOrder, ReturnOrder, StatusGroup } from "../../domain/records.ts";
import type { ReturnForm } from "../../domain/returnForm.ts";
import { MagentoResource } from "../../gateway/MagentoResource.ts";
import { listCriteria, ofCustomer } from "../listCriteria.ts";
import { get, post, put, repository } from "../repository.ts";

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
