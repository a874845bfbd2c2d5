import type { QueryOrder, ReturnOrder, StatusGroup } from "../domain/order/orderRecords";
import type { ReturnForm, SavedReturn } from "../domain/order/returnForm";
import { feature, memberRequest } from "./feature";
import type { PagedList } from "./ReducerHelper";

/** A page of a member's orders or returns. */
export type OrderPage = { currentPage: number; pageSize: number; queryOrder: QueryOrder };

export const order = feature("orderReducers", {
  createFormReturnRefund: memberRequest<ReturnForm, SavedReturn>(
    "CREATE_FORM_RETURN_REFUND",
    "createFormReturnRefundReducer",
    { reset: "REFRESH_CREATE_FORM_RETURN_REFUND" },
  ),
  /** Puts the lines of a past order into the cart. */
  putReOrder: memberRequest<number | string, unknown>("PUT_RE_ORDER", "reOrder"),
  getReturnOrderListing: memberRequest<OrderPage, PagedList<ReturnOrder>>(
    "GET_ORDER_RETURN_LISTING",
    "getReturnOrderListingReducer",
    { list: { more: "LOAD_MORE_RETURN_ORDER_LISTING", key: "entity_id" } },
  ).takes((currentPage: number, pageSize: number, queryOrder: QueryOrder) => ({ currentPage, pageSize, queryOrder })),
  getReturnsGroupStatus: memberRequest<void, StatusGroup[]>("GET_RETURN_GROUP_STATUS", "returnsGroupStatusReducer"),
});

export const { createFormReturnRefund, putReOrder, getReturnOrderListing, getReturnsGroupStatus } = order.creators;
export const refreshFormReturnRefund = createFormReturnRefund.reset;
export const loadMoreReturnOrderListing = getReturnOrderListing.more;

export const {
  createFormReturnRefund: selectCreateFormReturnRefundReducer,
  putReOrder: selectReOrder,
  getReturnOrderListing: selectReturnOrderListing,
  getReturnsGroupStatus: selectReturnGroupStatus,
} = order.select;
