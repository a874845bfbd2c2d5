/** Decodes a part of an address. A stray "%", as in "diskon50%", leaves the text as it is. */
export function safeDecode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
