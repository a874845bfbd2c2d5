import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { parseProviderResult } from "./paymentMethodDetails";
import { parseOvoResponse } from "./providerResult";

const address = "https://pay.id/3ds";

test.each<[string, string, object, string | undefined]>([
  ["a paid card", "midtrans_creditcard", { text: '<pre>{"status_code":"200"}</pre>' }, "paid"],
  ["a card that is still checked", "midtrans_creditcard_bca", { text: '{"status_code": 201, "x": 1}' }, "paid"],
  ["a refused card", "midtrans_creditcard", { text: '{"status_code":"407"}' }, "rejected"],
  ["a script that mentions the word", "midtrans_creditcard", { text: "if (a.status_code == 200) b()" }, undefined],
  ["a code without digits", "midtrans_creditcard", { text: '{"status_code":""}' }, undefined],
  ["KlikPay's end", "midtrans_direct_debit", { url: "https://a.id/klikpay/payment?id=1" }, "paid"],
  ["KlikPay's way on", "midtrans_direct_debit", { url: "https://b.id/?next=/klikpay/payment" }, undefined],
  ["Kredivo's yes", "kredivopayment", { url: "https://a.id/checkout/onepage/success/" }, "paid"],
  ["Kredivo's no", "kredivopayment", { url: "https://a.id/onepage/failure?id=1" }, "rejected"],
  ["Kredivo never reads texts", "kredivopayment", { text: '{"status_code":"200"}' }, undefined],
  ["Atome's link", "atome_payment_gateway", { url: "kelvanti://atome/payment-result/1001" }, "paid"],
  ["Atome's cancel", "atome_payment_gateway", { url: "kelvanti://atome/payment-cancel" }, "rejected"],
  [
    "OVO's PIN",
    "ovolinkage_payment",
    { url: `${OVO_SECURE_CALLBACK}?response=%7B%22authCode%22%3A%22A1%22%7D` },
    "paid",
  ],
  ["OVO without a code", "ovolinkage_payment", { url: OVO_SECURE_CALLBACK }, "rejected"],
  ["another method", "gopay", { url: "https://a.id/onepage/success" }, undefined],
])("%s", (_name, method, page, result) => {
  expect(parseProviderResult(method, { url: address, ...page })).toBe(result);
});

test.each([
  ["?response=%7B%22authCode%22%3A%22A1%22%2C%22state%22%3A%22S%22%7D&x=1", { authCode: "A1", state: "S" }],
  ["?response=%7B", {}],
  ["?response=%E0%A4%A", {}],
  ["", {}],
])("OVO's answer %s", (query, answer) => expect(parseOvoResponse(OVO_SECURE_CALLBACK + query)).toEqual(answer));
