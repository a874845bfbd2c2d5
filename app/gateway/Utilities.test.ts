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

test("only nothing and what holds nothing is empty", () => {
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
])("e-mail %j: %s", (text, valid) => expect(isEmailValid(text)).toBe(valid));

test.each([
  ["a local number", "081234567890", "+62", true],
  ["a local number without its 0", "81234567890", "+62", false],
  ["the same number abroad", "81234567890", "+65", true],
  ["letters", "0812abc4567", "62", false],
])("phone: %s", (_name, phone, prefix, valid) => expect(validatePhoneFormat(phone, prefix)).toBe(valid));

test.each([
  ["fits", "AB", true],
  ["is too long", "ABC", false],
])("an address %s, with its district and the commas between its lines", (_name, city, valid) => {
  const custom_attributes = [{ attribute_code: "sub_district", value: "Coblong" }];
  expect(validateAddress({ street: ["a".repeat(95), "b".repeat(95)], city, custom_attributes })).toBe(valid);
});

test.each([
  ["4111 1111 1111 1111", "Visa"],
  ["4917 6100", "Visa"],
  ["4917", "Visa Electron"],
  ["5500000000000004", "Mastercard"],
  ["550000", ""],
  ["2720991234567890", "Mastercard"],
  ["3712", "AMEX"],
  ["3589", "JCB"],
  ["622926", ""],
])("card %s: %j", (number, brand) => expect(getCardType(number)).toBe(brand));

test("texts of the back end become readable", () => {
  expect(unEntity("Rumah &amp;lt;3 &amp; Co")).toBe("Rumah <3 & Co");
  expect(convertHtmlToString("<p>Antar<BR />besok &amp;lt; lusa</p>")).toBe("Antar\nbesok &lt; lusa");
  expect(replaceKlevuSuggestionChar("<b>kem</b>eja d&#39;Or")).toBe("kemeja d'Or");
});
