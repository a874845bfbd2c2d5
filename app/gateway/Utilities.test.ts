import { Utilities } from "./Utilities";

const {
  getCardType,
  isEmailValid,
  isEmpty,
  validatePhoneFormat,
  validateAddress,
  unEntity,
  convertHtmlToString,
  replaceKlevuSuggestionChar,
} = Utilities;

test("treats only null, undefined, an empty text and an empty list as empty", () => {
  expect([null, undefined, "", []].every(isEmpty)).toBe(true);
  expect([0, false, {}, " ", [0]].some(isEmpty)).toBe(false);
});

test.each([
  ["sari.dewi+toko@contoh.co.id", true],
  ["sari@toko.info", true],
  ["sari--dewi-@contoh.id", true],
  ["sari@contoh", false],
  ["sari@contoh.i", false],
  ["sari..dewi@contoh.id", false],
  ["sari@contoh.id ", false],
  // With a pattern that backtracks too much, this test would never end.
  ["a".repeat(99), false],
])("checks the e-mail address %j: %s", (text, isValid) => expect(isEmailValid(text)).toBe(isValid));

test.each([
  ["a local number", "081234567890", "+62", true],
  ["a local number without its 0", "81234567890", "+62", false],
  ["the same number abroad", "81234567890", "+65", true],
  ["letters", "0812abc4567", "62", false],
])("checks a phone number: %s", (_name, phone, prefix, isValid) =>
  expect(validatePhoneFormat(phone, prefix)).toBe(isValid),
);

test.each([
  ["200", "AB", true],
  ["201", "ABC", false],
])("checks an address of %s characters, including the district and commas", (_length, city, isValid) => {
  const custom_attributes = [{ attribute_code: "sub_district", value: "Coblong" }];
  expect(validateAddress({ street: ["a".repeat(95), "b".repeat(95)], city, custom_attributes })).toBe(isValid);
});

test.each([
  ["4111 1111 1111 1111", "Visa"],
  // A Visa Electron card also matches "Visa" as soon as the shopper has typed seven digits.
  ["4917", "Visa Electron"],
  ["4917 6100", "Visa"],
  ["5500000000000004", "Mastercard"],
  ["550000", ""],
  ["2720991234567890", "Mastercard"],
  ["3712", "AMEX"],
  ["3589", "JCB"],
  ["622926", ""],
])("recognizes the brand of the card %s: %j", (number, brand) => expect(getCardType(number)).toBe(brand));

test("decodes HTML from the back end", () => {
  expect(unEntity("Rumah &amp;lt;3 &amp; Co")).toBe("Rumah <3 & Co");
  expect(convertHtmlToString("<p>Antar<BR />besok &amp;lt; lusa</p>")).toBe("Antar\nbesok &lt; lusa");
  expect(replaceKlevuSuggestionChar("<b>kem</b>eja d&#39;Or")).toBe("kemeja d'Or");
});
