import type { Order } from "../order/orderRecords";
import { getPaymentInstructions } from "./paymentInstructions";

const CREATED = "2023-01-01 18:30:00";
const PAY_TIME = "2023-01-02 07:05:00";

const order = (method: string, info: Record<string, string> = {}, status = "pending_payment"): Order => ({
  entity_id: 1,
  status,
  created_at: CREATED,
  payment: { method },
  extension_attributes: {
    payment_additional_info: Object.entries({ pay_time: PAY_TIME, ...info }).map(([key, value]) => ({ key, value })),
  },
});
const virtualAccountOrder = (bank: string, info = {}) => {
  return order("midtrans_bank_transfer", { bank_info: JSON.stringify({ bank_code: bank }), va_number: "88", ...info });
};

const byPayTime = "Senin, 02 Jan 2023, 14:05 WIB";
const aDayLater = "Selasa, 03 Jan 2023, 01:30 WIB";

test.each<[string, Order, string | undefined, string | undefined, RegExp | undefined]>([
  ["BCA", virtualAccountOrder("bca"), "88", byPayTime, /_bca_/],
  ["BNI", virtualAccountOrder("bni"), "88", byPayTime, /_bni_/],
  ["Mandiri with a bill key", virtualAccountOrder("mandiri", { bill_key: "70" }), "70", byPayTime, /_mandiri_/],
  ["Mandiri without a bill key", virtualAccountOrder("mandiri"), "88", byPayTime, /_mandiri_/],
  [
    'Mandiri with the bill key "null"',
    virtualAccountOrder("mandiri", { bill_key: "null" }),
    "88",
    byPayTime,
    /_mandiri_/,
  ],
  ["Permata", virtualAccountOrder("permata", { permata_va_number: "85" }), "85", byPayTime, /_permata_/],
  ["a bank that the shop doesn't offer", virtualAccountOrder("cimb"), "88", byPayTime, undefined],
  ["Indomaret", order("midtrans_convenience_store", { payment_code: "12" }), "12", aDayLater, /_convenience_store_/],
  ["a manual transfer", order("banktransfer"), undefined, aDayLater, /_lainnya_/],
  ["QRIS", order("nobu_payment"), undefined, byPayTime, /_nobu_/],
  ["a wallet", order("gopay"), undefined, undefined, undefined],
  [
    "an order without its payment method",
    { ...virtualAccountOrder("bni"), payment: undefined },
    "88",
    byPayTime,
    /_bni_/,
  ],
])("returns the payment number, deadline and guide for %s", (_name, record, paymentNumber, deadline, guide) => {
  const instructions = getPaymentInstructions(record);
  expect(instructions).toMatchObject({ paymentNumber, state: "waiting" });
  expect(instructions.deadline).toBe(deadline);
  if (guide) expect(instructions.guideBlockId).toMatch(guide);
  else expect(instructions.guideBlockId).toBeUndefined();
});

test.each([
  ["gopay", "processing", "paid"],
  ["gopay", "pending_payment", "waiting"],
  ["midtrans_creditcard", "payment_review", "waiting"],
  ["midtrans_creditcard", "canceled", "failed"],
  ["midtrans_creditcard", "closed", "refunded"],
  ["midtrans_creditcard", "an unknown status", "waiting"],
  ["cashondelivery", "pending", "paid"],
  ["cashondelivery", "canceled", "failed"],
])("an order with the payment method %s and the status %s is %s", (method, status, state) => {
  expect(getPaymentInstructions(order(method, {}, status)).state).toBe(state);
});
