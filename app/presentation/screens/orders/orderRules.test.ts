import type { Order } from "../../../domain/order/orderRecords";
import { canReviewProduct, getOrderActions } from "./orderRules";

const UNPAID_LABEL = "Menunggu Pembayaran";
const groups = [{ status: UNPAID_LABEL, status_filter: ["pending_payment"], total_count: 1 }];
const createPaymentInfo = (...payment_additional_info: [key: string, value: string][]) => ({
  extension_attributes: { payment_additional_info: payment_additional_info.map(([key, value]) => ({ key, value })) },
});

const virtualAccount = createPaymentInfo(["bank_info", '{"bank_code":"bca"}'], ["va_number", "8808"]);
const qrCode = createPaymentInfo(["bank_info", '{"bank_code":"qr"}'], ["nobu_response", '{"qrContent":"000201"}']);
const bankTransfer = { payment: { method: "banktransfer" } };
const reportedTransfer = createPaymentInfo(["payment_confirmation", '{"sending_bank":"1"}']);

test.each<[string, Partial<Order>, hasPaymentGuide: boolean, canConfirmTransfer: boolean]>([
  ["an unpaid virtual account", { status: "pending_payment", ...virtualAccount }, true, false],
  ["an unpaid QR code", { status: "pending_payment", ...qrCode }, true, false],
  ["an unpaid bank transfer", { status: "pending_payment", ...bankTransfer }, true, true],
  ["a paid order in an outdated list", { status: "processing", ...virtualAccount }, false, false],
  ["a cancelled bank transfer", { status: "canceled", ...bankTransfer }, false, false],
  ["an order without a status in the list of unpaid orders", virtualAccount, true, false],
  ["a reported bank transfer", { status: "payment_review", ...bankTransfer, ...reportedTransfer }, false, true],
  ["a completed bank transfer", { status: "complete", ...bankTransfer, ...reportedTransfer }, false, false],
])("chooses the payment actions for %s", (_name, order, hasPaymentGuide, canConfirmTransfer) => {
  const actions = getOrderActions({ entity_id: 1, ...order }, { activeStatus: UNPAID_LABEL, groups, isSignedIn: true });
  expect(actions).toMatchObject({ hasPaymentGuide, canConfirmTransfer });
});

test.each<[string, Partial<Order>, label: string, hasPaymentGuide: boolean]>([
  ["shows a guest the payment guide of an unpaid order", virtualAccount, UNPAID_LABEL, true],
  ["hides the payment guide of a paid order", virtualAccount, "Diproses", false],
  ["hides the payment guide of a bank transfer that a guest has looked up", bankTransfer, UNPAID_LABEL, false],
])("%s", (_name, order, order_status_label, hasPaymentGuide) => {
  const extension_attributes = { ...order.extension_attributes, order_status_label };
  const actions = getOrderActions({ entity_id: 1, ...order, extension_attributes }, { isSignedIn: false });
  expect(actions.hasPaymentGuide).toBe(hasPaymentGuide);
});

const boughtItem = { item_id: 2, product_id: 7 };

test.each([
  ["a completed order", "complete", {}, true],
  ["an order on its way", "delivering", {}, false],
  ["a refunded order", "closed", {}, false],
  ["a gift", "complete", { parent_item: { extension_attributes: { is_free: true } } }, false],
  ["an item without a product id", "complete", { product_id: undefined }, false],
])("decides whether members can review %s", (_name, status, item, expected) =>
  expect(canReviewProduct({ entity_id: 1, status }, { ...boughtItem, ...item })).toBe(expected),
);
