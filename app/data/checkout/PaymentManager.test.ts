import { PAYMENT_METHOD_CODE } from "../../domain/payment/paymentMethods";
import { refusal, testShop } from "../testShop";
import { PaymentManager } from "./PaymentManager";

const address = { firstname: "Sari", city: "Bandung", postcode: "40111" };
const card = { card_number: "4111111111111111", card_exp_month: "09", card_exp_year: "2029", card_cvv: "7&3" };
const email = "sari@contoh.id";

const backEnd = {
  "GET v2/token": { token_id: "once", hash: "h4sh" },
  "POST rest/V1/guest-carts//payment-information": 77,
  "GET rest/V1/order/77/paymentInfo": { is_show3ds: true, redirect_url: "http://bank" },
  "GET rest/V1/kredivoInfo/77": "http://kredivo",
};

const manager = () => new PaymentManager("g1", address);

test("a new card goes to the payment gateway alone; the order carries its token and its last digits", async () => {
  const { store, requests } = testShop(backEnd);
  const paid = await manager().placeOrderCreditCard(card, email, true, "key");
  expect(paid).toEqual({ paymentInfo: { is_show3ds: true, redirect_url: "http://bank" }, orderId: 77 });

  const [token, ...others] = requests;
  const query = "card_number=4111111111111111&card_exp_month=09&card_exp_year=2029&card_cvv=7%263&client_key=key";
  expect(token).toEqual({ request: `GET v2/token?${query}`, body: undefined, authorization: undefined });
  expect(others[0]?.body).toMatchObject({
    cartId: "g1",
    paymentMethod: {
      additional_data: { cc_type: "VI", cc_number_enc: "h4sh", cc_number_last4: "1111", cc_token: "once" },
    },
  });
  const seen = JSON.stringify([others, store.getState(), jest.mocked(console.log).mock.calls]);
  expect(seen).not.toMatch(/4111111111111111|7&3|7%263/);
});

test("a refused card places no order", async () => {
  const { sent } = testShop({ ...backEnd, "GET v2/token": { status_code: "411" } });
  const message = "Card has been rejected. Please try again";
  await expect(manager().placeOrderCreditCard(card, email)).rejects.toEqual({ message });
  await expect(manager().placeOrderWithSavedCard({ token_id: "t1", card_cvv: "1" }, {} as never)).rejects.toEqual({
    message,
  });
  expect(sent(/payment-information/)).toEqual([]);
});

test.each([
  [
    "BCA KlikPay",
    () => manager().placeOrderDirectDebit(email),
    { method: "midtrans_direct_debit", additional_data: { bank_code: "bca_klikpay", description: "Pembelian Barang" } },
  ],
  [
    "Kredivo",
    () => manager().placeOrderKredivo(email, "30_days"),
    { method: "kredivopayment", additional_data: { kredivo_option: "30_days" } },
  ],
  [
    "OVO",
    () => manager().placeOrderOvo("0812", email),
    { method: "ovolinkage_payment", additional_data: { ovo_number: "0812" } },
  ],
  [
    "a virtual account",
    () => manager().placeOrder(PAYMENT_METHOD_CODE.BANK_TRANSFER_MIDTRANS, { bank_code: "bca" }, email),
    { method: "midtrans_bank_transfer", additional_data: { bank_code: "bca" } },
  ],
])("an order is paid by %s", async (_name, place, payment) => {
  const { requests } = testShop(backEnd);
  await place();
  expect(requests[0]?.body).toEqual({
    cartId: "g1",
    paymentMethod: { ...payment, extension_attributes: { agreement_ids: ["3"] } },
    billingAddress: address,
    email,
  });
});

test.each([
  ["the bank's page", () => manager().placeOrderCreditCard(card)],
  ["the instalments' page", () => manager().placeOrderKredivo()],
  ["the wallet's page", () => manager().getGoPayUrl(77)],
])("who can't be given %s is told which order stands", async (_name, place) => {
  const down = refusal(503, "busy");
  testShop({ ...backEnd, "GET rest/V1/order/77/paymentInfo": down, "GET rest/V1/kredivoInfo/77": down });
  await expect(place()).rejects.toMatchObject({ orderId: 77 });
});

test.each([
  ["delivery", undefined, "kelvanti_shipping", false],
  ["a store that takes part", "JKT01", "clickncollect_JKT01", false],
  ["a store that doesn't", "JKT02", "clickncollect_JKT02", true],
])("%s is estimated", async (_name, store, method, shippingNotAvailable) => {
  const offers = [{ method_code: "kelvanti_shipping" }, { method_code: "clickncollect_JKT01" }];
  testShop({ "POST rest/V1/guest-carts//estimate-shipping-methods": offers });
  expect(await manager().estimateShippingMethod(store)).toMatchObject({
    shippingNotAvailable,
    request: { addressInformation: { shipping_address: address, shipping_method_code: method } },
  });
});
