import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { findSendingBankName } from "../payment/sendingBanks";
import { OrderHelper } from "./OrderHelper";
import { OrderHelperLocation } from "./OrderHelperLocation";
import type { OrderItem } from "./orderRecords";

const paidWith = (...payment_additional_info: { key: string; value: string }[]) =>
  new OrderHelper({ extension_attributes: { payment_additional_info } });

const shippedBy = (method: string) => ({
  entity_id: 1,
  extension_attributes: { shipping_assignments: [{ shipping: { method } }] },
});

test("formats the amounts of an order", () => {
  const order = new OrderHelper({
    subtotal: 300000,
    grand_total: 255000,
    discount_amount: -60000,
    base_shipping_discount_amount: 10000,
    base_shipping_amount: 15000,
  });
  expect(order).toMatchObject({
    subtotal: "Rp 300.000",
    grand_total: "Rp 255.000",
    savingTotal: "Rp 60.000",
    discountNumber: 60000,
    // `savingTotal` consists of the next two discounts.
    discount: "Rp 50.000",
    shippingDiscount: "Rp 10.000",
    shipAmount: "Rp 15.000",
  });
});

test("has default values until the order has been loaded", () => {
  expect(new OrderHelper()).toMatchObject({
    grand_total: "Rp 0",
    discount: "",
    shipAmount: "-",
    address: "",
    dateTime: "",
    paytime: "",
    payTimeNobu: "",
    courierDelivery: "Pengiriman Langsung",
    methodPayment: "",
    amount_transferred: 0,
  });
  expect(new OrderHelper().getPaymentConfirmation()).toEqual({});
});

test("formats the time of an order and the payment deadlines", () => {
  const order = new OrderHelper({ created_at: "2024-03-05 02:07:00" });
  expect([order.dateTime, order.date]).toEqual(["5 Mar 2024 09:07 WIB", "5 Mar 2024"]);
  const oneDayLater = "Rabu, 6 Mar 2024, 09:07 WIB";
  expect(order.payTimeNobu).toBe(oneDayLater);
  expect(paidWith({ key: "pay_time", value: "2024-03-05 18:07:00" }).paytime).toBe("Rabu, 6 Mar 2024, 01:07 WIB");
});

test.each([
  ["prefers the QRIS content in `data`", '{"data":{"qrisData":"A"},"qrContent":"B"}', "A"],
  ["finds the QRIS content beside empty `data`", '{"data":{},"qrContent":"B"}', "B"],
  ["ignores an unreadable QRIS response", "{", undefined],
])("%s", (_name, value, content) => {
  expect(paidWith({ key: "nobu_response", value }).getNobuQRCode()).toBe(content);
});

test("finds the bank of a manual transfer, whether its id is a number or a text", () => {
  const findBank = (id: string) =>
    findSendingBankName(paidWith({ key: "payment_confirmation", value: `{"sending_bank":${id}}` }).sending_bank);
  expect(['"200"', "7", '"unknown"'].map(findBank)).toEqual(["Other Bank", "PT. BANK CENTRAL ASIA Tbk.", undefined]);
});

test('doesn\'t take the missing value "null" for the report of a transfer', () => {
  expect(paidWith({ key: "payment_confirmation", value: "null" }).isPaymentConfirmation()).toBeUndefined();
});

test("finds the vouchers of an order item, even if there are commas around the JSON text", () => {
  const withVouchers = (applied_rule_values: string) =>
    new OrderHelper({ extension_attributes: { applied_rule_values } }).getAppliedVoucherForProduct(1);
  expect(withVouchers(',{"1":[{"coupon_code":"HEMAT"}]},')).toEqual([{ coupon_code: "HEMAT" }]);
  expect(["{", '{"1":{}}', "[]"].map(withVouchers)).toEqual([[], [], []]);
});

test.each([
  ["an empty list that is sent as a record", "{}", []],
  [
    "a list with gaps that is sent as a record",
    '{"2":{"coupon_code":"HEMAT","coupon_amount":5000},"4":null}',
    ["HEMAT"],
  ],
])("parses the vouchers of a whole order: %s", (_name, discount_price_value, codes) => {
  const { discountValueMap } = new OrderHelper({ extension_attributes: { discount_price_value } });
  expect(discountValueMap.map(({ coupon_code }) => coupon_code)).toEqual(codes);
});

test("adds the size and the colour to a variant's name, in any order and if it has only one of them", () => {
  const options = (code: string, value: string, label: string) => ({
    attribute_code: code,
    options: [{ value, label }],
  });
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, [options("size", "167", "M"), options("color", "52", "Navy")]);
  const getName = (...values: number[]) => {
    const configurable_item_options = values.map((option_value) => ({ option_id: "", option_value }));
    const parent_item = {
      item_id: 1,
      name: "Kemeja",
      product_option: { extension_attributes: { configurable_item_options } },
    };
    return OrderHelper.getProductName({ item_id: 2, name: "Kemeja M", parent_item });
  };

  expect([getName(167, 52), getName(52, 167), getName(52), getName()]).toEqual([
    "Kemeja (M, Navy)",
    "Kemeja (M, Navy)",
    "Kemeja (Navy)",
    "Kemeja",
  ]);
  expect(OrderHelper.getProductName({ item_id: 2, name: "Topi" } satisfies OrderItem)).toBe("Topi");
});

test("formats the amounts of a refund", () => {
  const refund = { created_at: "2024-03-07 02:07:00", discount_amount: -5000, grand_total: 145000 };
  expect(OrderHelper.orderRefund(refund)).toMatchObject({
    dateTime: "7 Mar 2024 09:07 WIB",
    subTotal: "0",
    discount: "Rp -5.000",
    grandTotal: "Rp 145.000",
    platformFeeValue: "",
  });
});

test.each([
  ["clickncollect_clickncollect_JKT01", "Click & Collect", "JKT01"],
  ["clickncollect_clickncollect_JKT_01", "Click & Collect", "JKT_01"],
  ["kelvanti_shipping_kelvanti_shipping", "Pengiriman Langsung", undefined],
])("with the shipping method %s, the order has the delivery type %s and the store %s", (method, delivery, store) => {
  const stores = [{ source_code: "JKT" }, { source_code: "JKT_01" }, { source_code: "JKT01" }];
  expect(new OrderHelper(shippedBy(method)).courierDelivery).toBe(delivery);
  expect(new OrderHelperLocation(shippedBy(method), stores).locationOrder?.source_code).toBe(store);
});
