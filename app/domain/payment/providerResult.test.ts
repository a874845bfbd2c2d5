import { OVO_SECURE_CALLBACK } from "../../config/orderConstants";
import { parseProviderResult } from "./paymentMethodDetails";
import { parseOvoResponse } from "./providerResult";

const bankPageUrl = "https://pay.id/3ds";

test.each<[string, string, object, string | undefined]>([
  ["a paid card", "midtrans_creditcard", { text: '<pre>{"status_code":"200"}</pre>' }, "paid"],
  [
    "a card payment that is still being checked",
    "midtrans_creditcard_bca",
    { text: '{"status_code": 201, "x": 1}' },
    "paid",
  ],
  ["a rejected card", "midtrans_creditcard", { text: '{"status_code":"407"}' }, "rejected"],
  ["a paid card in a script", "midtrans_creditcard", { text: 'parent.postMessage({ status_code: "200" })' }, "paid"],
  ["a rejected card in a script", "midtrans_creditcard", { text: "send({ 'status_code': '202' })" }, "rejected"],
  [
    "a script that mentions the status code",
    "midtrans_creditcard",
    { text: "if (a.status_code == 200) b(a.id ? a.status_code : 500)" },
    undefined,
  ],
  ["a status code without digits", "midtrans_creditcard", { text: '{"status_code":""}' }, undefined],
  ["the last page of KlikPay", "midtrans_direct_debit", { url: "https://a.id/klikpay/payment?id=1" }, "paid"],
  [
    "another last page of KlikPay",
    "midtrans_direct_debit",
    { url: "https://a.id/bcaklikpay/payment/response/" },
    "paid",
  ],
  [
    "a page that leads to the last page of KlikPay",
    "midtrans_direct_debit",
    { url: "https://b.id/?next=/klikpay/payment" },
    undefined,
  ],
  ["a guide for KlikPay", "midtrans_direct_debit", { url: "https://a.id/klikpay/payment-guide" }, undefined],
  ["a successful Kredivo payment", "kredivopayment", { url: "https://a.id/checkout/onepage/success/" }, "paid"],
  ["a rejected Kredivo payment", "kredivopayment", { url: "https://a.id/onepage/failure?id=1" }, "rejected"],
  [
    "a Kredivo page with the status code of a card payment",
    "kredivopayment",
    { text: '{"status_code":"200"}' },
    undefined,
  ],
  ["a successful Atome payment", "atome_payment_gateway", { url: "kelvanti://atome/payment-result/1001" }, "paid"],
  ["a help page of Atome", "atome_payment_gateway", { url: "https://atome.id/help/payment-cancel-refund" }, undefined],
  ["another help page of Atome", "atome_payment_gateway", { url: "https://atome.id/can-payment-cancel" }, undefined],
  ["a cancelled Atome payment", "atome_payment_gateway", { url: "kelvanti://atome/payment-cancel" }, "rejected"],
  [
    "an OVO payment with an authorization code",
    "ovolinkage_payment",
    { url: `${OVO_SECURE_CALLBACK}?response=%7B%22authCode%22%3A%22A1%22%7D` },
    "paid",
  ],
  ["an OVO payment without an authorization code", "ovolinkage_payment", { url: OVO_SECURE_CALLBACK }, "rejected"],
  ["a method without a provider's page", "gopay", { url: "https://a.id/onepage/success" }, undefined],
])("reads the result of %s", (_name, method, page, result) => {
  expect(parseProviderResult(method, { url: bankPageUrl, ...page })).toBe(result);
});

test.each([
  ["?response=%7B%22authCode%22%3A%22A1%22%2C%22state%22%3A%22S%22%7D&x=1", { authCode: "A1", state: "S" }],
  ["?response=%7B", {}],
  ["?response=%E0%A4%A", {}],
  ["", {}],
])("parses the OVO response %s", (query, response) =>
  expect(parseOvoResponse(OVO_SECURE_CALLBACK + query)).toEqual(response),
);
