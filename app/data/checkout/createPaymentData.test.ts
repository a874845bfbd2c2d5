import { CustomerHelper } from "../../domain/member/CustomerHelper";
import type { CardEntry } from "../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../domain/payment/paymentMethods";
import { testShop } from "../testShop";
import { createPaymentData } from "./createPaymentData";

const cardTokenResponse = { "GET v2/token": { token_id: "T", hash: "H" } };
const card: CardEntry = {
  cardNumber: "4811 1111 1111 1114",
  expireDate: { month: "9", year: "27" },
  cvv: "012",
  saveData: true,
};
const method = (code: string, fields: Partial<PaymentMethod> = {}): PaymentMethod => ({
  code,
  title: "",
  icon: 0,
  ...fields,
});
const newCard = method("midtrans_creditcard");
const savedCard = method("midtrans_creditcard", {
  additionalData: { savedCard: true, gateway_token: "GT", public_hash: "PH", expireDate: "2027-09-30" },
});

test("sends a card only to the payment gateway, and its token and last digits with the order", async () => {
  const { store, requests, sent } = testShop(cardTokenResponse);
  CustomerHelper.setSignedIn(true);
  const data = await createPaymentData({ method: newCard, card }, "K");
  expect(sent()).toEqual([
    "GET v2/token?card_number=4811111111111114&card_exp_month=09&card_exp_year=2027&card_cvv=012&client_key=K",
  ]);
  expect(requests[0]?.authorization).toBeUndefined();
  expect(data).toEqual({
    cc_type: "VI",
    cc_exp_year: "2027",
    cc_exp_month: "09",
    cc_number_enc: "H",
    cc_number_last4: "1114",
    cc_token: "T",
    is_active_payment_token_enabler: true,
  });
  const visibleData = JSON.stringify([data, store.getState(), jest.mocked(console.log).mock.calls]);
  expect(visibleData).not.toMatch(/4811111111111114|012/);
});

test("doesn't save a guest's card", async () => {
  testShop(cardTokenResponse);
  expect(await createPaymentData({ method: newCard, card })).toMatchObject({ is_active_payment_token_enabler: false });
});

test("pays with the token of a saved card and the security code that the shopper has entered", async () => {
  const { sent } = testShop(cardTokenResponse);
  expect(await createPaymentData({ method: savedCard, card: { cvv: "123" } }, "K")).toEqual({
    publish_hash: "PH",
    cc_token: "T",
  });
  expect(sent()).toEqual(["GET v2/token?token_id=GT&card_cvv=123&client_key=K"]);
});

test.each([
  ["a saved card without a security code", savedCard, {}, "Informasi kartu kredit tidak ditemukan", 0],
  [
    "a card without an expiry month",
    newCard,
    { ...card, expireDate: { month: "", year: "27" } },
    /^Informasi kartu/,
    0,
  ],
  ["a rejected card", newCard, card, "Card has been rejected. Please try again", 1],
])("throws an error for %s", async (_name, method, card, message, requestCount) => {
  const { sent } = testShop({ "GET v2/token": { status_code: "411" } });
  await expect(createPaymentData({ method, card })).rejects.toEqual({ message: expect.stringMatching(message) });
  expect(sent()).toHaveLength(requestCount);
});
