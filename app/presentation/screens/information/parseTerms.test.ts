import { parseTerms } from "./parseTerms";

test("parses the first row as the introduction, and all others as chapters even if they are incomplete", () => {
  const text = { type: "text", text: { text: "<p>Isi</p>" } };
  const block = {
    children: [
      { children: [{ type: "text", text: { text: "<p>Pembuka</p>" } }] },
      { children: [{ type: "heading", heading: { text: "Harga &amp; Promo&nbsp;" } }, text] },
      { children: [text] },
      {},
    ],
  };
  expect(parseTerms(block)).toEqual({
    introductionHtml: "<p>Pembuka</p>",
    chapters: [
      { title: "Harga & Promo", html: "<p>Isi</p>" },
      { title: "", html: "<p>Isi</p>" },
      { title: "", html: "" },
    ],
  });
  expect(parseTerms({})).toEqual({ introductionHtml: "", chapters: [] });
});
