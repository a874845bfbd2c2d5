import type { Order } from "../../../domain/order/orderRecords";
import { orderActions } from "./orderActions";

const WAITING = "Menunggu Pembayaran";
const groups = [{ status: WAITING, status_filter: ["pending_payment"], total_count: 1 }];
const info = (...payment_additional_info: [key: string, value: string][]) => ({
  extension_attributes: { payment_additional_info: payment_additional_info.map(([key, value]) => ({ key, value })) },
});

const byBank = info(["bank_info", '{"bank_code":"bca"}']);
const byCode = info(["bank_info", '{"bank_code":"qr"}'], ["nobu_response", '{"qrContent":"000201"}']);
const byTransfer = { payment: { method: "banktransfer" } };
const confirmed = info(["payment_confirmation", '{"sending_bank":"1"}']);

test.each<[string, Partial<Order>, guide: string | undefined, confirmTransfer: boolean]>([
  ["by a virtual account", { status: "pending_payment", ...byBank }, "bca", false],
  ["by a code, whatever bank it names", { status: "pending_payment", ...byCode }, "qr", false],
  ["by hand", { status: "pending_payment", ...byTransfer }, "banktransfer", true],
  ["no more once it is paid, though the list is old", { status: "processing", ...byBank }, undefined, false],
  ["no more by hand once it is cancelled", { status: "canceled", ...byTransfer }, undefined, false],
  ["as the list says, when the status is missing", byBank, "bca", false],
  ["by hand, and told of already", { status: "payment_review", ...byTransfer, ...confirmed }, undefined, true],
  ["by hand, and told of once it is there", { status: "complete", ...byTransfer, ...confirmed }, undefined, false],
])("an order is paid %s", (_name, order, guide, confirmTransfer) => {
  const actions = orderActions({ entity_id: 1, ...order }, { activeStatus: WAITING, groups, isSignedIn: true });
  expect(actions).toMatchObject({ guide, confirmTransfer });
});

test.each<[string, Partial<Order>, label: string, guide: string | undefined]>([
  ["an unpaid order tells how", byBank, WAITING, "bca"],
  ["a paid one doesn't", byBank, "Diproses", undefined],
  ["the page that confirms a transfer tells it", byTransfer, WAITING, undefined],
])("a guest who has found the order by its number can pay it: %s", (_name, order, order_status_label, guide) => {
  const extension_attributes = { ...order.extension_attributes, order_status_label };
  expect(orderActions({ entity_id: 1, ...order, extension_attributes }, { isSignedIn: false }).guide).toBe(guide);
});
