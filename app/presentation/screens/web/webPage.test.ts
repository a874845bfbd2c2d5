import { buildTextPage, parsePageTitle } from "./webPage";

test.each([
  ["in any letter case", "<TITLE>Cara Bayar</TITLE>", "Cara Bayar"],
  ["up to a sign that closes a tag", "<title>Promo > Juni</title>", "Promo"],
  ["not over several lines", "<title>\nPromo\n</title>", ""],
  ["none", "<h1>Promo</h1>", ""],
])("the title of a page, %s", (_name, html, title) => expect(parsePageTitle(html)).toBe(title));

test("terms whose markup came escaped show as a page", () => {
  expect(buildTextPage("&lt;h3&gt;Syarat &amp;amp; Ketentuan&lt;/h3&gt;")).toContain("<h3>Syarat &amp; Ketentuan</h3>");
});
