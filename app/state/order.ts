import type { OrderListFilter, ReturnRecord, StatusGroup } from "../domain/order/orderRecords";
import type { ReturnFormState, ReturnRequest, SavedReturnRequest } from "../domain/order/returnRequest";
import { defineFeatureState, defineSessionRequest } from "./feature";
import type { ListPages } from "./ReducerHelper";

export type OrderPageParams = { currentPage: number; pageSize: number; queryOrder: OrderListFilter };

type OrderItemId = number;
type ReturnableQuantity = number;

export const order = defineFeatureState("orderReducers", {
  /** `email` is only needed for a guest's order. */
  createFormReturnRefund: defineSessionRequest<
    { form: ReturnRequest; email?: string } & ReturnFormState,
    SavedReturnRequest
  >("CREATE_FORM_RETURN_REFUND", "createFormReturnRefundReducer", { resetType: "REFRESH_CREATE_FORM_RETURN_REFUND" }),
  getQuantityRefundProduct: defineSessionRequest<OrderItemId, ReturnableQuantity>("GET_QUANTITY_REFUND_PRODUCT"),
  putReOrder: defineSessionRequest<number | string, unknown>("PUT_RE_ORDER", "reOrder"),
  getReturnOrderListing: defineSessionRequest<OrderPageParams, ListPages<ReturnRecord>>(
    "GET_ORDER_RETURN_LISTING",
    "getReturnOrderListingReducer",
    { list: { loadMoreType: "LOAD_MORE_RETURN_ORDER_LISTING", idField: "entity_id" } },
  ).withArguments((currentPage: number, pageSize: number, queryOrder: OrderListFilter) => ({
    currentPage,
    pageSize,
    queryOrder,
  })),
  getReturnsGroupStatus: defineSessionRequest<void, StatusGroup[]>(
    "GET_RETURN_GROUP_STATUS",
    "returnsGroupStatusReducer",
  ),
});

export const {
  createFormReturnRefund,
  getQuantityRefundProduct,
  putReOrder,
  getReturnOrderListing,
  getReturnsGroupStatus,
} = order.creators;
export const refreshFormReturnRefund = createFormReturnRefund.reset;
export const loadMoreReturnOrderListing = getReturnOrderListing.loadMore;

export const {
  createFormReturnRefund: selectCreateFormReturnRefundReducer,
  putReOrder: selectReOrder,
  getReturnsGroupStatus: selectReturnGroupStatus,
} = order.select;

/** This selector doesn't return what `usePages` has loaded, because the hook bypasses the Redux state. */
export const { getReturnOrderListing: selectReturnOrderListing } = order.select;
