/*
 * Checks PaymentHelper from the back end's records to the method that is preselected and stored.
 * The tests use the real PAYMENT_METHOD_DATA, so expected titles such as "GoPay" or "Indomaret"
 * must follow that list when it changes. Saved cards go through convertData first, because the
 * other methods work on its result. One test also writes to the storage and reads the value back
 * through a second StorageGateway.
 */
import { StorageGateway } from "../../gateway/StorageGateway";
import { PaymentHelper } from "./PaymentHelper";
import { PAYMENT_METHOD_DATA, type PaymentSection } from "./paymentMethods";
import { virtualAccountBanks } from "./virtualAccountBanks";

/**
 * Gives undefined if no section has this title, so a missing section can't pass for an empty one.
 */
const titles = (sections: readonly PaymentSection[] | null, title: string) =>
  sections?.find(({ sectionTitle }) => sectionTitle === title)?.sectionData.map((method) => method.title);

/**
 * The token and the hash contain the digits too, so that their prefixes can be searched for in
 * stored text.
 */
const savedCard = (last4: string) => ({
  entity_id: last4,
  public_hash: `hash-${last4}`,
  gateway_token: `token-${last4}`,
  is_active: true,
  token_details: `{"type":"MC","maskedCC":"${last4}","expirationDate":"2027-09-30 00:00:00"}`,
});

test("offers only the methods that the back end accepts, with their minimum total and balance", () => {
  const sections = PaymentHelper.getValidPaymentMethods([
    { code: "gopay", title: "Wallet", minimum_order_total: 10000, active: true, balanceAmount: 50000 },
    { code: "midtrans_bank_transfer" },
    { code: "midtrans_creditcard_bank", title: "Kartu Bank" },
    { code: "unknown", title: "Unknown" },
  ]);

  // The order is that of PAYMENT_METHOD_DATA, not of the records. The single bank transfer record
  // admits one method per bank, and "unknown" is dropped because it is neither in the list nor a
  // card.
  expect(sections.flatMap(({ sectionData }) => sectionData.map(({ code }) => code))).toEqual([
    "gopay",
    ...virtualAccountBanks.map(() => "midtrans_bank_transfer"),
    "midtrans_creditcard_bank",
  ]);
  // The title stays "GoPay" although the record says "Wallet", because a known method takes no
  // title from its record.
  expect(sections[0]?.sectionData[0]).toMatchObject({ title: "GoPay", minimumValue: 10000, balanceAmount: 50000 });
  expect(titles(sections, "Kartu Kredit")).toEqual(["Kartu Bank"]);
});

test("offers all known methods if the back end sends no list", () => {
  // `toBe` expects the same array, not a copy. Callers therefore hold the shared list and must not
  // change it.
  expect(PaymentHelper.getValidPaymentMethods([])).toBe(PAYMENT_METHOD_DATA);
});

test("adds saved cards to the card section, and offers cash on delivery only for deliveries", () => {
  const inactive = { ...savedCard("1111"), is_active: false };
  // Broken JSON leaves no masked number, so convertData drops this card instead of throwing.
  const unreadable = { ...savedCard("9999"), token_details: "{" };
  const cards = PaymentHelper.convertData([savedCard("4321"), inactive, unreadable, savedCard("8765")]);
  const collected = PaymentHelper.calculatePaymentData("CLICK_AND_COLLECT", PAYMENT_METHOD_DATA, cards);
  const delivered = PaymentHelper.calculatePaymentData("HOME_DELIVERY", PAYMENT_METHOD_DATA, []);

  const general = "Kartu Kredit / Debit Online";
  expect(titles(collected, "Kartu Kredit")).toEqual([general, "**** **** **** 4321", "**** **** **** 8765"]);
  expect(titles(collected, "Pembayaran di Gerai Retail")).toEqual(["Indomaret"]);
  expect(titles(delivered, "Pembayaran di Gerai Retail")).toEqual(["Indomaret", "Bayar Di Tempat (COD)"]);
  // The shared list must not have gained the saved cards that were added above.
  expect(titles(PAYMENT_METHOD_DATA, "Kartu Kredit")).toEqual([general]);
  expect(cards[0]?.additionalData).toMatchObject({ gateway_token: "token-4321", exp_year: 2027, exp_month: 9 });
});

test("saves the chosen card without its token, and keeps it if no method is chosen later", async () => {
  const [card] = PaymentHelper.convertData([savedCard("4321")]);
  PaymentHelper.saveDefaultPayemnt(card);
  // Without a method, the call returns before it writes, so the card from the previous call stays
  // stored.
  PaymentHelper.saveDefaultPayemnt(null);

  const stored = await new StorageGateway().get("PAYMENT_METHOD");
  expect(stored).toContain("4321");
  expect(stored).not.toMatch(/token-|hash-/);
});

test.each([
  ["can be a virtual account, found by the code of its bank", "bca", "HOME_DELIVERY", "BCA Virtual Account"],
  ["can't be an unlinked wallet", "gopay", "HOME_DELIVERY", undefined],
  [
    "is a virtual account instead of cash on delivery if the order is collected in a store",
    "cashondelivery",
    "CLICK_AND_COLLECT",
    "BCA Virtual Account",
  ],
  ["can be cash on delivery if the order is delivered", "cashondelivery", "HOME_DELIVERY", "Bayar Di Tempat (COD)"],
  ["is missing without a code", "", "HOME_DELIVERY", undefined],
] as const)("the default payment method %s", async (_name, code, type, title) => {
  // "bca" is no method's code, so it is found in the second search, by bank. "gopay" is found but
  // isn't active, and the search for a bank of that name then finds nothing.
  const method = await PaymentHelper.getDefaultPayment(PAYMENT_METHOD_DATA, code, type);
  expect(method?.title).toBe(title);
});

test.each([
  ["gopay", 50000, true],
  ["gopay", 60000, false],
  ["gopay", undefined, false],
  ["gopay", "", false],
  ["ovolinkage_payment", "50000", false],
])(
  "checks only GoPay's balance for an order of 60000: %s, balance %s, too low: %s",
  (code, balanceAmount, isTooLow) => {
    // 50000 is less than 60000, but an equal balance is enough. A missing or empty balance parses
    // to NaN, which is never less than the amount, so it doesn't count as too low.
    const method = { title: "", icon: PaymentHelper.getCardIcon(), code, balanceAmount };
    expect(PaymentHelper.isInValidGoPayBalance(60000, method)).toBe(isTooLow);
  },
);

test("formats the type and the expiry date of a card", () => {
  // `map` also passes an index, which getCardTitle ignores. Unknown and missing types fall back to
  // Visa.
  expect(["AE", "MC", "XX", undefined].map(PaymentHelper.getCardTitle)).toEqual(["AMEX", "Mastercard", "Visa", "Visa"]);
  expect(PaymentHelper.formatExpiryDate("2027-09-30 00:00:00")).toBe("09/27");
});

test("finds the public key of a payment method", () => {
  // The first record has the right code but no attributes, so the search must go on to the second.
  const offers = [{ code: "card" }, { code: "card", extension_attributes: { public_key: "key" } }];
  expect(PaymentHelper.getPaymentToken(offers, "card")).toBe("key");
  expect(PaymentHelper.getPaymentToken([], "card")).toBeNull();
});
