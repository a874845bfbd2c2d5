import type { OrderListFilter } from "../domain/order/orderRecords";
import { Filter, FilterGroup, SearchCriteria, SortOrder } from "../gateway/SearchCriteria";

type FilterCondition = [field: string, value: string | number, condition?: "in" | "eq"];

type ListQueryOptions = {
  filters?: FilterCondition[];
  newestFirstBy?: string;
  currentPage?: number;
  pageSize?: number;
  requestName?: string;
};

export function buildListQuery({
  filters = [],
  newestFirstBy,
  currentPage,
  pageSize,
  requestName = "",
}: ListQueryOptions): string {
  const groups = filters.map((condition) => new FilterGroup([new Filter(...condition)]));
  const orders = newestFirstBy ? [new SortOrder(newestFirstBy)] : [];
  const criteria = new SearchCriteria(groups, orders, currentPage, pageSize);
  criteria.setDisablePaging(!currentPage);
  criteria.setRequestName(requestName);
  return criteria.toQueryParams();
}

export function buildOrderFilters({
  fieldName,
  searchValue = "",
  customer_id = 0,
}: OrderListFilter): FilterCondition[] {
  const customer: FilterCondition = ["customer_id", customer_id];
  return fieldName ? [[fieldName, String(searchValue), "in"], customer] : [customer];
}
