import type { OrderListFilter, StatusGroup } from "./orderRecords";

export const OrderStatusHelper = {
  /** Returns the filter that selects the group's orders or return requests. */
  orderStatus: (group?: StatusGroup): OrderListFilter => ({
    label: group?.status,
    fieldName: "status",
    conditionType: "in",
    searchValue: group?.status_filter ?? [],
  }),
};
