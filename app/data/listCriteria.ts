import type { OrderListFilter } from "../domain/order/orderRecords";
import { Filter, FilterGroup, SearchCriteria, SortOrder } from "../gateway/SearchCriteria";

type Condition = [field: string, value: string | number, condition?: "in" | "eq"];

type List = {
  filters?: Condition[];
  newestBy?: string;
  /** Without a page the whole list comes at once. */
  currentPage?: number;
  pageSize?: number;
  requestName?: string;
};

/** The query of a list whose records meet every filter. */
export function listCriteria({ filters = [], newestBy, currentPage, pageSize, requestName = "" }: List): string {
  const groups = filters.map((condition) => new FilterGroup([new Filter(...condition)]));
  const orders = newestBy ? [new SortOrder(newestBy)] : [];
  const criteria = new SearchCriteria(groups, orders, currentPage, pageSize);
  criteria.setDisablePaging(!currentPage);
  criteria.setRequestName(requestName);
  return criteria.toQueryParams();
}

/** A member's orders or returns, of one group of statuses when one is chosen. */
export function ofCustomer({ fieldName, searchValue = "", customer_id = 0 }: OrderListFilter): Condition[] {
  const customer: Condition = ["customer_id", customer_id];
  return fieldName ? [[fieldName, String(searchValue), "in"], customer] : [customer];
}
