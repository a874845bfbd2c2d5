import { renderHook } from "@testing-library/react-native";
import { buildHtmlPage, useHtmlPage } from "./htmlPage";

test("opens a link only if the message contains the nonce", async () => {
  const onLink = jest.fn();
  const { result } = await renderHook(() => useHtmlPage({ html: "<p>Katun</p>", onLink }));
  const [, pageNonce] = /<script nonce="(.*?)"/.exec(result.current.html) ?? [];
  for (const nonce of [undefined, "", pageNonce]) {
    result.current.handleMessage(JSON.stringify({ link: "https://contoh.id", nonce }));
  }
  expect(onLink).toHaveBeenCalledTimes(1);
});

test("prevents the HTML from opening other pages by a redirect or a form", () => {
  const { html } = buildHtmlPage({
    html: `<META HTTP-EQUIV=refresh content="0;url=https://other.example">`,
    runScripts: true,
  });
  expect(html.match(/http-equiv=.*?content="[^"]*/gi)).toEqual([
    `http-equiv="Content-Security-Policy" content="form-action 'none'`,
  ]);
});
