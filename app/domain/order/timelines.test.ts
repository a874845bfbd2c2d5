import { getOrderTimeline, getReturnTimeline, getShipmentTimeline } from "./timelines";

const step = (created_at: string, texts: object = {}) => ({ created_at, extension_attributes: texts });

test("lists the newest step of a shipment first, with the courier's times", () => {
  const comments = [
    { comment: "Gudang", ...step("2024-03-01 02:00:00", { time: "2024-03-01 09:00:00", status_label: "Diambil" }) },
    { comment: "Bandung", ...step("2024-03-02 01:00:00", { time: "2024-03-02 08:00:00", status_label: "Transit" }) },
    // Some steps lack the courier's time.
    { comment: "Jakarta", ...step("2024-03-01 17:30:00") },
    { comment: "Pulo Gadung", ...step("2024-03-01 17:30:00") },
  ];
  expect(getShipmentTimeline({ comments })).toEqual([
    { title: "Transit - Sabtu, 2 Mar 2024", time: "08:00 WIB", text: "Bandung" },
    { title: " - Sabtu, 2 Mar 2024", time: "00:30 WIB", text: "Pulo Gadung" },
    { title: " - Sabtu, 2 Mar 2024", time: "00:30 WIB", text: "Jakarta" },
    { title: "Diambil - Jumat, 1 Mar 2024", time: "09:00 WIB", text: "Gudang" },
  ]);
  expect(getShipmentTimeline({})).toEqual([]);
});

test("lists the newest step first for orders, which the back end has sorted, and for return requests", () => {
  const status_histories = [
    step("2024-08-02 02:00:00", { order_status_label: "Siap diambil", order_status_comment: "Lantai 2" }),
    step("2024-03-01 02:00:00", { order_status_label: "Diproses" }),
  ];
  expect(getOrderTimeline({ entity_id: 1, status_histories })).toEqual([
    { title: "Siap diambil - Jumat, 2 Agt 2024", time: "09:00 WIB", text: "Lantai 2" },
    { title: "Diproses - Jumat, 1 Mar 2024", time: "09:00 WIB" },
  ]);
  const comments = [
    { status: "pending", ...step("2024-03-01 09:00:00") },
    { status: "processed_closed", ...step("2024-03-01 18:00:00") },
  ];
  expect(getReturnTimeline({ entity_id: 1, comments })).toEqual([
    { title: "Processed Closed-Sabtu, 2 Mar 2024", time: "01:00 WIB" },
    { title: "Pending-Jumat, 1 Mar 2024", time: "16:00 WIB" },
  ]);
});
