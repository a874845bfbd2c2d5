import { buildHtmlPage, handlePageMessage } from "./htmlPage";

test("only a tap that the view's own reporter tells of opens a link", () => {
  const onLink = jest.fn();
  const page = buildHtmlPage({ html: "<p>Katun</p>" });
  for (const nonce of [undefined, "", page.nonce]) {
    handlePageMessage(JSON.stringify({ link: "https://contoh.id", nonce }), page, { html: "", onLink }, () => {});
  }
  expect(onLink).toHaveBeenCalledTimes(1);
});

test("a text can't send its view to another page, and neither can a form", () => {
  const { html: text } = buildHtmlPage({
    html: `<META HTTP-EQUIV=refresh content="0;url=https://other.example">`,
    runScripts: true,
  });
  expect(text.match(/http-equiv=.*?content="[^"]*/gi)).toEqual([
    `http-equiv="Content-Security-Policy" content="form-action 'none'`,
  ]);
});
