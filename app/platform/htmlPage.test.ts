import { buildHtmlPage, handlePageMessage } from "./htmlPage";

test("opens a link only if the message contains the nonce", () => {
  const onLink = jest.fn();
  const page = buildHtmlPage({ html: "<p>Katun</p>" });
  for (const nonce of [undefined, "", page.nonce]) {
    handlePageMessage(JSON.stringify({ link: "https://contoh.id", nonce }), page, { html: "", onLink }, () => {});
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
