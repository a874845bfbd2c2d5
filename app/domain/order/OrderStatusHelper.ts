import type { OrderListFilter, StatusGroup } from "./orderRecords";

export const OrderStatusHelper = {
  /** The filter with which an order or return list asks for the group's orders. */
  orderStatus: (group?: StatusGroup): OrderListFilter => ({
    label: group?.status,
    fieldName: "status",
    conditionType: "in",
    searchValue: group?.status_filter ?? [],
  }),
};
