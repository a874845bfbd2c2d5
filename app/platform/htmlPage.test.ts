/*
 * Tests the page that `buildHtmlPage` puts around a piece of HTML, and which messages
 * `useHtmlPage` acts on. No web view runs here, so the tests search the finished text and call
 * `handleMessage` themselves.
 */
import { renderHook } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { settings } from "../config/settings";
import { buildHtmlPage, useHtmlPage } from "./htmlPage";

// The bytes must differ from call to call. With fixed bytes, the nonce would equal the secret and
// also open the link.
jest.mock("./getRandomBytes", () => ({ getRandomBytes: jest.requireActual("node:crypto").randomBytes }));

test("opens a link only if the message contains the secret, which isn't the nonce", async () => {
  const onLink = jest.fn();
  const { result } = await renderHook(() => useHtmlPage({ html: "<p>Katun</p>", onLink }));
  const [, nonce] = /<script nonce="(.*?)"/.exec(result.current.html) ?? [];
  const [, pageSecret] = /tapSecret: "(.*?)"/.exec(result.current.html) ?? [];
  for (const tapSecret of [undefined, "", nonce, pageSecret]) {
    result.current.handleMessage(JSON.stringify({ link: "https://contoh.id", tapSecret }));
  }
  // Only the last of the four messages has the right secret.
  expect(onLink).toHaveBeenCalledTimes(1);
});

// In the last two rows nothing changes: `+9vh` and `-100vh` don't follow a space, colon or similar
// character, and "Tinggi 100vh" is outside the tags.
test.each([
  ['<div style="min-height:50vh">', '<div style="min-height:375px">'],
  ["<style>p { height: calc(100vh - 2em) }</style>", "<style>p { height: calc(750px - 2em) }</style>"],
  ["<style>.h-9vh { margin:-10vh 0 }</style>", "<style>.h-9vh { margin:-75px 0 }</style>"],
  ['<img src="data:image/png;base64,iVBOR+9vh/">', '<img src="data:image/png;base64,iVBOR+9vh/">'],
  ['<img src="banner-100vh.jpg">Tinggi 100vh', '<img src="banner-100vh.jpg">Tinggi 100vh'],
])("converts heights of the screen, because the view grows with its text: %s", (html, expectedHtml) => {
  // With this height, `50vh` becomes 50 * 750 / 100 = 375px.
  jest.spyOn(Dimensions, "get").mockReturnValue({ width: 390, height: 750, scale: 2, fontScale: 1 });
  expect(buildHtmlPage({ html }).html).toContain(expectedHtml);
  // With `fill`, the units stay as they are.
  expect(buildHtmlPage({ html, fill: true }).html).toContain(html);
});

test("relative links lead to the shop's website if the page has no URL of its own", () => {
  const base = `<base href="${settings.websiteUrl}/">`;
  expect(buildHtmlPage({ html: "" }).html).toContain(base);
  expect(buildHtmlPage({ html: "", baseUrl: "" }).html).toContain(base);
});

test("prevents the HTML from opening other pages by a redirect or a form", () => {
  const { html } = buildHtmlPage({
    html: `<META HTTP-EQUIV=refresh content="0;url=https://other.example">`,
    runScripts: true,
  });
  // The upper-case attribute was renamed to `data-equiv`, so only the page's own policy matches.
  // Because of `runScripts`, it has no `script-src`.
  expect(html.match(/http-equiv=.*?content="[^"]*/gi)).toEqual([
    `http-equiv="Content-Security-Policy" content="form-action 'none'`,
  ]);
});
