import type { QueryOrder, ReturnRecord, StatusGroup } from "../domain/order/orderRecords";
import type { ReturnForm, ReturnOrigin, SavedReturn } from "../domain/order/returnForm";
import { feature, memberRequest } from "./feature";
import type { ListPages } from "./ReducerHelper";

/** A page of a member's orders or returns. */
export type OrderPage = { currentPage: number; pageSize: number; queryOrder: QueryOrder };

export const order = feature("orderReducers", {
  /** With the order's e-mail address, without which a guest's order isn't given out. */
  createFormReturnRefund: memberRequest<{ form: ReturnForm; email?: string } & ReturnOrigin, SavedReturn>(
    "CREATE_FORM_RETURN_REFUND",
    "createFormReturnRefundReducer",
    { reset: "REFRESH_CREATE_FORM_RETURN_REFUND" },
  ),
  /** Takes the id of an order's line, and answers how many of its pieces can still be sent back. */
  getQuantityRefundProduct: memberRequest<number, number>("GET_QUANTITY_REFUND_PRODUCT"),
  /** Puts the lines of a past order into the cart. */
  putReOrder: memberRequest<number | string, unknown>("PUT_RE_ORDER", "reOrder"),
  getReturnOrderListing: memberRequest<OrderPage, ListPages<ReturnRecord>>(
    "GET_ORDER_RETURN_LISTING",
    "getReturnOrderListingReducer",
    { list: { more: "LOAD_MORE_RETURN_ORDER_LISTING", key: "entity_id" } },
  ).takes((currentPage: number, pageSize: number, queryOrder: QueryOrder) => ({ currentPage, pageSize, queryOrder })),
  getReturnsGroupStatus: memberRequest<void, StatusGroup[]>("GET_RETURN_GROUP_STATUS", "returnsGroupStatusReducer"),
});

export const {
  createFormReturnRefund,
  getQuantityRefundProduct,
  putReOrder,
  getReturnOrderListing,
  getReturnsGroupStatus,
} = order.creators;
export const refreshFormReturnRefund = createFormReturnRefund.reset;
export const loadMoreReturnOrderListing = getReturnOrderListing.more;

export const {
  createFormReturnRefund: selectCreateFormReturnRefundReducer,
  putReOrder: selectReOrder,
  getReturnsGroupStatus: selectReturnGroupStatus,
} = order.select;

/** Their slices stay empty: what pages read by `useLoad` and `usePages` stays with the pages. */
export const { getReturnOrderListing: selectReturnOrderListing } = order.select;
