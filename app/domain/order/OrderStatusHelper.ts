import type { OrderListFilter, StatusGroup } from "./orderRecords";

export const OrderStatusHelper = {
  orderStatus: (group?: StatusGroup): OrderListFilter => ({
    label: group?.status,
    fieldName: "status",
    conditionType: "in",
    searchValue: group?.status_filter ?? [],
  }),
};
