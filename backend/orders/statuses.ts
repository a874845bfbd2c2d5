export const orderStatusLabels = {
  pending_payment: "Menunggu Pembayaran",
  payment_review: "Konfirmasi Pembayaran",
  processing: "Sedang Diproses",
  ready_to_collect: "Siap Diambil",
  shipped: "Dikirim",
  delivering: "Sedang Diantar",
  complete: "Selesai",
  closed: "Dikembalikan",
  canceled: "Dibatalkan",
};

export type OrderStatus = keyof typeof orderStatusLabels;

/** `status` is the label of the group, and `status_filter` contains the codes that belong to it. */
type StatusGroup<Status> = { status: string; status_filter: Status[] };

export const orderStatusGroups: StatusGroup<OrderStatus>[] = [
  { status: "Menunggu Pembayaran", status_filter: ["pending_payment"] },
  { status: "Konfirmasi", status_filter: ["payment_review", "processing"] },
  { status: "Dikirim", status_filter: ["ready_to_collect", "shipped", "delivering"] },
  { status: "Selesai", status_filter: ["complete", "closed"] },
  { status: "Dibatalkan", status_filter: ["canceled"] },
];

export const returnStatusGroups: StatusGroup<string>[] = [
  { status: "Menunggu Keputusan", status_filter: ["pending"] },
  { status: "Diproses", status_filter: ["approved", "authorized", "received", "partially_authorized"] },
  { status: "Ditutup", status_filter: ["closed", "processed_closed", "denied", "rejected"] },
];

export const countByStatusGroup = <Status>(groups: StatusGroup<Status>[], records: { status: Status }[]) =>
  groups.map((group) => ({
    ...group,
    total_count: records.filter(({ status }) => group.status_filter.includes(status)).length,
  }));
