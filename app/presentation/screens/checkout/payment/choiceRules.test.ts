import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { appImage } from "../../../../theme/appImage";
import {
  buildPaymentSections,
  findDefaultMethod,
  findSavedMethod,
  getPaymentDetailsError,
  getPaymentMethodError,
} from "./choiceRules";
import { findUnavailableReason, isSameMethod } from "./methodRules";

const { GO_PAY, OVO, KREDIVO, CREDIT_CARD, CASH_ON_DELIVERY, BANK_TRANSFER_MIDTRANS, CONVENIENCE_STORE } =
  PAYMENT_METHOD_CODE;

const codes = [BANK_TRANSFER_MIDTRANS, CONVENIENCE_STORE, CASH_ON_DELIVERY];
const offers = codes.map((code) => ({ code, minimum_order_total: 10_000 }));
const sectionsFor = (type: "HOME_DELIVERY" | "CLICK_AND_COLLECT") =>
  buildPaymentSections({ isMember: true, type, offers });
const sections = sectionsFor("HOME_DELIVERY");

const order = (...refused: string[]) => ({
  amount: 165_000,
  isCashOnDeliveryArea: true,
  delivery: {
    isAvailable: true,
    payment_methods: codes.map((code) => ({ code, status: !refused.includes(code) })),
  },
});

const method = (code: string, more: Partial<PaymentMethod> = {}): PaymentMethod => ({
  ...{ code, title: code, icon: appImage.PaymentMethod.NewGeneralSVG },
  ...more,
});

const goPay = (balanceAmount?: string) => method(GO_PAY, { active: true, balanceAmount });

test.each([
  ["nothing chosen", {}, "Pilih Metode Pembayaran"],
  ["a virtual account", { method: method(BANK_TRANSFER_MIDTRANS) }, undefined],
  ["a balance that is just enough", { method: goPay("165000") }, undefined],
  ["a rupiah too little", { method: goPay("164999") }, /^Saldo GoPay kamu tidak cukup/],
  ["a balance that nobody knows", { method: goPay() }, /^Saldo GoPay kamu tidak cukup/],
  ["instalments without a plan", { method: method(KREDIVO) }, "Pilih jangka waktu cicilan"],
  ["a choice that the back end doesn't know", { method: method(CREDIT_CARD), isUnsaved: true }, /belum tersimpan/],
])("%s: what is missing", (_name, choice, missing) => {
  const problem = getPaymentMethodError(choice, 165_000);
  if (missing instanceof RegExp) expect(problem).toMatch(missing);
  else expect(problem).toBe(missing);
});

test("a card needs its data and OVO its number, whatever else is ready", () => {
  const card = { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" };
  expect(getPaymentDetailsError({ method: method(CREDIT_CARD), card })).toBeUndefined();
  expect(getPaymentDetailsError({ method: method(CREDIT_CARD) })).toBe("Informasi kartu kredit tidak ditemukan");
  expect(getPaymentDetailsError({ method: method(OVO, { phoneNumber: "0812" }) })).toBeUndefined();
  expect(getPaymentDetailsError({ method: method(OVO) })).toBe("Nomor OVO tidak ditemukan");
  expect(getPaymentDetailsError({ method: method(KREDIVO) })).toBeUndefined();
});

const refusedCash = { delivery: order(CASH_ON_DELIVERY).delivery };

test.each([
  ["the smallest order that it takes", { minimumValue: 165_000 }, {}, undefined],
  ["an order below that", { minimumValue: 165_001 }, {}, "belowMinimum"],
  ["an order below that, which the back end refuses too", { minimumValue: 165_001 }, refusedCash, "belowMinimum"],
  ["an order that the back end refuses it for", {}, refusedCash, "rejected"],
  ["an answer that doesn't name it", {}, { delivery: { isAvailable: true, payment_methods: [] } }, "rejected"],
  ["an address that the courier takes no cash at", {}, { isCashOnDeliveryArea: false }, "outsideArea"],
])("cash on delivery and %s", (_name, terms, change, obstacle) => {
  expect(findUnavailableReason(method(CASH_ON_DELIVERY, terms), { ...order(), ...change })).toBe(obstacle);
});

const createShopConfigs = (...methodCodes: string[]) => [
  {
    id: 1,
    extension_attributes: {
      enable_default_payment_method: 1,
      default_payment_method_code: methodCodes.map((methodCode, place) => ({ sortOrder: place, methodCode })),
    },
  },
];

test.each([
  ["a bank", createShopConfigs("bca"), "HOME_DELIVERY", [], "BCA Virtual Account"],
  ["what isn't offered, then a bank", createShopConfigs("gopay", "bni"), "HOME_DELIVERY", [], "BNI Virtual Account"],
  [
    "what is refused",
    createShopConfigs(CONVENIENCE_STORE),
    "HOME_DELIVERY",
    [CONVENIENCE_STORE],
    "Bayar Di Tempat (COD)",
  ],
  [
    "cash for an order that is collected",
    createShopConfigs(CASH_ON_DELIVERY),
    "CLICK_AND_COLLECT",
    [],
    "BCA Virtual Account",
  ],
  ["nothing", [], "HOME_DELIVERY", [], undefined],
] as const)("the shop prefers %s", async (_name, configs, type, refused, title) => {
  expect((await findDefaultMethod(configs, sectionsFor(type), type, order(...refused)))?.title).toBe(title);
});

test("a cart gets its method back, with its own bank", () => {
  const saved = (bank_code: string) => ({ method: BANK_TRANSFER_MIDTRANS, extension_attributes: { bank_code } });
  expect(findSavedMethod(sections, saved("mandiri"))?.title).toBe("Mandiri Virtual Account");
  expect(findSavedMethod(sections, saved("other"))).toBeUndefined();
  expect(findSavedMethod(sections, null)).toBeUndefined();
});

test("a saved card is another method than a new one, and stays the same with a new record", () => {
  const saved = method(CREDIT_CARD, { additionalData: { savedCard: true, public_hash: "PH" } });
  expect(isSameMethod(saved, method(CREDIT_CARD))).toBe(false);
  expect(isSameMethod(saved, { ...saved, notify: "Promo" })).toBe(true);
});
