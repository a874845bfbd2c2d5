import { decodePlainText, Utilities } from "./Utilities";

const {
  getCardType,
  isEmailValid,
  isEmpty,
  validatePhoneFormat,
  validateAddress,
  unEntity,
  convertHtmlToString,
  replaceSpecialChar,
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
  ["accepts a local phone number", "081234567890", "+62", true],
  ["rejects a local phone number without its 0", "81234567890", "+62", false],
  ["accepts the same number abroad", "81234567890", "+65", true],
  ["rejects letters in a phone number", "0812abc4567", "62", false],
])("%s", (_name, phone, prefix, isValid) => expect(validatePhoneFormat(phone, prefix)).toBe(isValid));

test.each([
  ["accepts an address of 200", "AB", true],
  ["rejects an address of 201", "ABC", false],
])("%s characters, including the district and commas", (_name, city, isValid) => {
  const custom_attributes = [{ attribute_code: "sub_district", value: "Coblong" }];
  expect(validateAddress({ street: ["a".repeat(95), "b".repeat(95)], city, custom_attributes })).toBe(isValid);
});

test.each([
  ["a Visa card", "4111 1111 1111 1111", "Visa"],
  ["the first digits of a Visa Electron card", "4917", "Visa Electron"],
  ["a longer part of a Visa Electron card, which also matches Visa", "4917 6100", "Visa"],
  ["a Mastercard", "5500000000000004", "Mastercard"],
  ["a Mastercard that begins with 2", "2720991234567890", "Mastercard"],
  ["an incomplete Mastercard", "550000", ""],
  ["the first digits of an AMEX card", "3712", "AMEX"],
  ["the first digits of a JCB card", "3589", "JCB"],
  ["a number just above the range of Discover", "622926", ""],
])("finds the brand of %s: %s is %j", (_name, number, brand) => expect(getCardType(number)).toBe(brand));

test("removes angle brackets and all quotes, including those that iPhones type", () =>
  expect(replaceSpecialChar("Nur’aini ‘A’ “B” 'C' \"D\" <E>")).toBe("Nuraini A B C D E"));

test.each([
  ["LumaTech&trade; Tee", "LumaTech™ Tee"],
  ["Caf&eacute; &Eacute;toile &ndash; 5&quot;", 'Café Étoile – 5"'],
  ["d&#39;Or &#8482; &#x2122; &#X1F457; &AMP;", "d'Or ™ ™ 👗 &"],
  ["Katun&nbsp;Jepang", "Katun Jepang"],
  ["&amp;lt;b&amp;gt;", "&lt;b&gt;"],
  ["R&B; &constructor; &#0; &#xD800; &#1114112; &copy 100%", "R&B; &constructor; &#0; &#xD800; &#1114112; &copy 100%"],
])("decodes the text %j once", (escaped, text) => expect(decodePlainText(escaped)).toBe(text));

test("decodes HTML from the back end", () => {
  expect(unEntity("Terlaris &ndash; Baru&nbsp;")).toBe("Terlaris – Baru");
  expect(convertHtmlToString("<p>2&nbsp;-&nbsp;3 hari</p>\n<p>3 - 6 hari<br>\n7 hari</p>")).toBe(
    "2 - 3 hari\n3 - 6 hari\n7 hari",
  );
  expect(convertHtmlToString("<ul><li><p>2 hari</p></li> <li>3 hari<br></li></ul><div>7 hari</div>8 hari")).toBe(
    "2 hari\n3 hari\n7 hari\n8 hari",
  );
  expect(unEntity("Rumah &amp;lt;3 &amp; Co")).toBe("Rumah <3 & Co");
  expect(convertHtmlToString("<p>Antar<BR />besok &amp;lt; lusa</p>")).toBe("Antar\nbesok &lt; lusa");
  expect(replaceKlevuSuggestionChar("<b>kem</b>eja d&#39;Or")).toBe("kemeja d'Or");
});
