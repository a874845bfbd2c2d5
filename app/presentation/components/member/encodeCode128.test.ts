import { encodeCode128 } from "./encodeCode128";

// A barcode decoder has confirmed these widths. Each symbol has six widths, and the stop symbol has seven.
test.each([
  ["pairs of digits and an odd one", "12345", "211232 112232 131123 114131 213212 311123 2331112"],
  ["text", "A", "211214 111323 131123 2331112"],
  ["nothing that the code can't hold", "é", ""],
])("%s", (_name, text, widths) => expect(encodeCode128(text).join("")).toBe(widths.replaceAll(" ", "")));
