import { encodeCode128 } from "./encodeCode128";

// These widths were confirmed with a barcode decoder.
test.each([
  [
    "encodes digits in pairs, and an odd last digit as text",
    "12345",
    "211232 112232 131123 114131 213212 311123 2331112",
  ],
  ["encodes text", "A", "211214 111323 131123 2331112"],
  ["returns an empty list for a character that the barcode can't contain", "é", ""],
])("%s", (_name, text, widths) => expect(encodeCode128(text).join("")).toBe(widths.replaceAll(" ", "")));
