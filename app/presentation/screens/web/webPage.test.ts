import { buildPageFromEscapedHtml, parsePageTitle } from "./webPage";

test.each([
  ["finds a title tag in capital letters", "<TITLE>Cara Bayar</TITLE>", "Cara Bayar"],
  ['cuts the title at a ">"', "<title>Promo > Juni</title>", "Promo"],
  ["ignores a title on several lines", "<title>\nPromo\n</title>", ""],
  ["returns an empty text without a title", "<h1>Promo</h1>", ""],
])("%s", (_name, html, title) => expect(parsePageTitle(html)).toBe(title));

test("shows escaped terms as HTML", () => {
  expect(buildPageFromEscapedHtml("&lt;h3&gt;Syarat &amp;amp; Ketentuan&lt;/h3&gt;")).toContain(
    "<h3>Syarat &amp; Ketentuan</h3>",
  );
});
