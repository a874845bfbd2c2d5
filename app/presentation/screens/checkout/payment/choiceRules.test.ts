/*
 * Checks the rules that decide which payment method is proposed, recognised as saved, or refused
 * for an order. Small builders create methods, shop settings and order conditions that pass by
 * default, and each case changes just what it is about. The sections come from the real
 * buildPaymentSections, so the tests for default and saved methods cover the building of the list
 * too.
 */
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { appImage } from "../../../../theme/appImage";
import {
  buildPaymentSections,
  findDefaultPaymentMethod,
  findSavedPaymentMethod,
  getPaymentDetailsError,
  getPaymentMethodError,
} from "./choiceRules";
import { findMethodUnavailableReason, isSamePaymentMethod } from "./methodRules";

const { GO_PAY, OVO, KREDIVO, CREDIT_CARD, CASH_ON_DELIVERY, BANK_TRANSFER_MIDTRANS, CONVENIENCE_STORE } =
  PAYMENT_METHOD_CODE;

/**
 * No wallet is among these codes, so a shop that prefers "gopay" names a method the list doesn't
 * have.
 */
const codes = [BANK_TRANSFER_MIDTRANS, CONVENIENCE_STORE, CASH_ON_DELIVERY];
/**
 * The minimum lies far below the order amount of 165,000, so it gets in the way of no method by
 * itself.
 */
const methodRecords = codes.map((code) => ({ code, minimum_order_total: 10_000 }));
const buildSections = (type: "HOME_DELIVERY" | "CLICK_AND_COLLECT") => buildPaymentSections({ type, methodRecords });
const sections = buildSections("HOME_DELIVERY");

/**
 * Without arguments, the order accepts each of the codes above; a code that is passed gets the
 * status false.
 */
const createOrderConditions = (...rejectedCodes: string[]) => ({
  amount: 165_000,
  isCashOnDeliveryArea: true,
  delivery: {
    isAvailable: true,
    payment_methods: codes.map((code) => ({ code, status: !rejectedCodes.includes(code) })),
  },
});

const createMethod = (code: string, fields: Partial<PaymentMethod> = {}): PaymentMethod => ({
  code,
  title: code,
  icon: appImage.PaymentMethod.NewGeneralSVG,
  ...fields,
});

/**
 * The balance is text, as in "165000". Leaving it out stands for a balance that isn't known.
 */
const createGoPay = (balanceAmount?: string) => createMethod(GO_PAY, { active: true, balanceAmount });

// A string must match exactly, a pattern only in part, and undefined means that there is no error.
// The amount is 165,000 throughout, so a balance of 165,000 passes and 164,999 fails. An unknown
// balance counts as too low.
test.each([
  ["no chosen method", {}, "Pilih Metode Pembayaran"],
  ["a virtual account", { method: createMethod(BANK_TRANSFER_MIDTRANS) }, undefined],
  ["a balance that is just enough", { method: createGoPay("165000") }, undefined],
  ["a balance that is one rupiah too low", { method: createGoPay("164999") }, /^Saldo GoPay kamu tidak cukup/],
  ["an unknown balance", { method: createGoPay() }, /^Saldo GoPay kamu tidak cukup/],
  ["instalments without a plan", { method: createMethod(KREDIVO) }, "Pilih jangka waktu cicilan"],
  ["a method that couldn't be saved", { method: createMethod(CREDIT_CARD), hasSaveFailed: true }, /belum tersimpan/],
])("returns the right error for %s", (_name, choice, expectedError) => {
  const error = getPaymentMethodError(choice, 165_000);
  if (expectedError instanceof RegExp) expect(error).toMatch(expectedError);
  else expect(error).toBe(expectedError);
});

// Kredivo passes without further data, because a missing plan is reported by getPaymentMethodError
// instead.
test("requires the data of a card and the phone number of an OVO account", () => {
  const card = { cardNumber: "4811 1111 1111 1114", expireDate: { month: "09", year: "27" }, cvv: "012" };
  expect(getPaymentDetailsError({ method: createMethod(CREDIT_CARD), card })).toBeUndefined();
  expect(getPaymentDetailsError({ method: createMethod(CREDIT_CARD) })).toBe("Informasi kartu kredit tidak ditemukan");
  expect(getPaymentDetailsError({ method: createMethod(OVO, { phoneNumber: "0812" }) })).toBeUndefined();
  expect(getPaymentDetailsError({ method: createMethod(OVO) })).toBe("Nomor OVO tidak ditemukan");
  expect(getPaymentDetailsError({ method: createMethod(KREDIVO) })).toBeUndefined();
});

/**
 * Holds only the delivery part, so that spreading it over the default conditions leaves amount and
 * area as they were.
 */
const rejectedCash = { delivery: createOrderConditions(CASH_ON_DELIVERY).delivery };

// Pins the limits and the order of the reasons. A minimum of 165,000 is met by an order of
// 165,000, but 165,001 is not. When two reasons apply, the minimum is named before the rejection.
// A method that is absent from the response counts as rejected.
test.each([
  ["an order that just reaches the minimum", { minimumValue: 165_000 }, {}, undefined],
  ["an order below the minimum", { minimumValue: 165_001 }, {}, "belowMinimum"],
  [
    "an order below the minimum, if the back end rejects cash too",
    { minimumValue: 165_001 },
    rejectedCash,
    "belowMinimum",
  ],
  ["an order for which the back end rejects cash", {}, rejectedCash, "rejected"],
  ["a response without this method", {}, { delivery: { isAvailable: true, payment_methods: [] } }, "rejected"],
  ["an address where the courier accepts no cash", {}, { isCashOnDeliveryArea: false }, "outsideCashOnDeliveryArea"],
])("checks cash on delivery for %s", (_name, methodFields, conditions, expectedReason) => {
  const method = createMethod(CASH_ON_DELIVERY, methodFields);
  // The conditions of the case come last in the spread and replace the defaults.
  expect(findMethodUnavailableReason(method, { ...createOrderConditions(), ...conditions })).toBe(expectedReason);
});

/**
 * The position of a code becomes its sortOrder, so the codes are tried in the order they are
 * passed.
 */
const createShopConfigs = (...methodCodes: string[]) => [
  {
    id: 1,
    extension_attributes: {
      enable_default_payment_method: 1,
      default_payment_method_code: methodCodes.map((methodCode, index) => ({ sortOrder: index, methodCode })),
    },
  },
];

// Two rows depend on more than the shop's list. With the convenience store rejected, the search
// goes on to cash on delivery, which is tried last. With no shop settings at all, nothing is
// proposed, not even cash.
test.each([
  ["a bank", createShopConfigs("bca"), "HOME_DELIVERY", [], "BCA Virtual Account"],
  [
    "an unavailable method and then a bank",
    createShopConfigs("gopay", "bni"),
    "HOME_DELIVERY",
    [],
    "BNI Virtual Account",
  ],
  [
    "a rejected method",
    createShopConfigs(CONVENIENCE_STORE),
    "HOME_DELIVERY",
    [CONVENIENCE_STORE],
    "Bayar Di Tempat (COD)",
  ],
  [
    "cash, but the order is collected",
    createShopConfigs(CASH_ON_DELIVERY),
    "CLICK_AND_COLLECT",
    [],
    "BCA Virtual Account",
  ],
  ["no method", [], "HOME_DELIVERY", [], undefined],
] as const)(
  "proposes the right method if the shop prefers %s",
  async (_name, shopConfigs, type, rejectedCodes, title) => {
    const orderConditions = createOrderConditions(...rejectedCodes);
    // Without isWaitingForBalances, a preferred wallet doesn't end the search: "gopay" finds
    // nothing, and "bni" gets its turn.
    const method = await findDefaultPaymentMethod({
      shopConfigs,
      sections: buildSections(type),
      type,
      orderConditions,
    });
    expect(method?.title).toBe(title);
  },
);

// Virtual accounts share one method code, so only the bank code can tell them apart. An unknown
// bank must give undefined rather than the first virtual account, and so must null, where nothing
// is saved.
test("finds the saved virtual account by its bank", () => {
  const saved = (bank_code: string) => ({ method: BANK_TRANSFER_MIDTRANS, extension_attributes: { bank_code } });
  expect(findSavedPaymentMethod(sections, saved("mandiri"))?.title).toBe("Mandiri Virtual Account");
  expect(findSavedPaymentMethod(sections, saved("other"))).toBeUndefined();
  expect(findSavedPaymentMethod(sections, null)).toBeUndefined();
});

// The additional data is part of what makes a method the same, while the notify text may change
// without the choice being lost.
test("tells a saved card from a new card, but ignores a changed badge", () => {
  const savedCard = createMethod(CREDIT_CARD, { additionalData: { savedCard: true, public_hash: "PH" } });
  expect(isSamePaymentMethod(savedCard, createMethod(CREDIT_CARD))).toBe(false);
  expect(isSamePaymentMethod(savedCard, { ...savedCard, notify: "Promo" })).toBe(true);
});
