import { parseHighlightedText, SuggestionHighlighter, type TextPart } from "./suggestionText";

const format = (parts: TextPart[]) => parts.map(({ text, isBold }) => (isBold ? `*${text}*` : text)).join("");

test.each([
  ["<b>kemeja</b> pria &amp; wanita", "*kemeja* pria & wanita"],
  ["batik <B>sol</B>o", "batik *sol*o"],
  ["<i>tas</i> <script>alert(1)</script>", "<i>tas</i> <script>alert(1)</script>"],
  ["a &lt;b&gt; c", "a <b> c"],
  [undefined, ""],
])("shows all tags of %s as text, except for <b> tags", (marked, text) => {
  expect(format(parseHighlightedText(marked))).toBe(text);
});

test.each([
  ["Kemeja Pria", "Kem", ["Kem", "eja pria"], "*Kem*eja pria"],
  ["Kemeja Pria", "pria", ["pria", "kemeja "], "Kemeja *Pria*"],
  ["Kemeja Pria", "rok", ["", "Kemeja Pria"], "Kemeja Pria"],
  ["Kaus $& Co", "$&", ["$&", "kaus  co"], "Kaus *$&* Co"],
  [undefined, "rok", ["", ""], ""],
])("in the title %s, highlights the typed text %s", (title, typed, render, text) => {
  expect(SuggestionHighlighter.getRender(title, typed)).toEqual(render);
  expect(format(SuggestionHighlighter.getParts(title, typed))).toBe(text);
});
