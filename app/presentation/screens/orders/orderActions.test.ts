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
  [
    "by hand, and what was confirmed can be read",
    { status: "processing", ...byTransfer, ...confirmed },
    undefined,
    true,
  ],
])("an order is paid %s", (_name, order, guide, confirmTransfer) => {
  const actions = orderActions({ entity_id: 1, ...order }, { activeStatus: WAITING, groups, isSignedIn: true });
  expect(actions).toMatchObject({ guide, confirmTransfer });
});
