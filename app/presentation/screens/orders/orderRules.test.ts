import type { Order } from "../../../domain/order/orderRecords";
import { getOrderActions } from "./orderRules";

const WAITING = "Menunggu Pembayaran";
const groups = [{ status: WAITING, status_filter: ["pending_payment"], total_count: 1 }];
const info = (...payment_additional_info: [key: string, value: string][]) => ({
  extension_attributes: { payment_additional_info: payment_additional_info.map(([key, value]) => ({ key, value })) },
});

const byBank = info(["bank_info", '{"bank_code":"bca"}'], ["va_number", "8808"]);
const byCode = info(["bank_info", '{"bank_code":"qr"}'], ["nobu_response", '{"qrContent":"000201"}']);
const byTransfer = { payment: { method: "banktransfer" } };
const confirmed = info(["payment_confirmation", '{"sending_bank":"1"}']);

test.each<[string, Partial<Order>, hasPaymentGuide: boolean, canConfirmTransfer: boolean]>([
  ["by a virtual account", { status: "pending_payment", ...byBank }, true, false],
  ["by a code, whatever bank it names", { status: "pending_payment", ...byCode }, true, false],
  ["by hand", { status: "pending_payment", ...byTransfer }, true, true],
  ["no more once it is paid, though the list is old", { status: "processing", ...byBank }, false, false],
  ["no more by hand once it is cancelled", { status: "canceled", ...byTransfer }, false, false],
  ["as the list says, when the status is missing", byBank, true, false],
  ["by hand, and told of already", { status: "payment_review", ...byTransfer, ...confirmed }, false, true],
  ["by hand, and told of once it is there", { status: "complete", ...byTransfer, ...confirmed }, false, false],
])("an order is paid %s", (_name, order, hasPaymentGuide, canConfirmTransfer) => {
  const actions = getOrderActions({ entity_id: 1, ...order }, { activeStatus: WAITING, groups, isSignedIn: true });
  expect(actions).toMatchObject({ hasPaymentGuide, canConfirmTransfer });
});

test.each<[string, Partial<Order>, label: string, hasPaymentGuide: boolean]>([
  ["an unpaid order tells how", byBank, WAITING, true],
  ["a paid one doesn't", byBank, "Diproses", false],
  ["the page that confirms a transfer tells it", byTransfer, WAITING, false],
])(
  "a guest who has found the order by its number can pay it: %s",
  (_name, order, order_status_label, hasPaymentGuide) => {
    const extension_attributes = { ...order.extension_attributes, order_status_label };
    expect(
      getOrderActions({ entity_id: 1, ...order, extension_attributes }, { isSignedIn: false }).hasPaymentGuide,
    ).toBe(hasPaymentGuide);
  },
);
