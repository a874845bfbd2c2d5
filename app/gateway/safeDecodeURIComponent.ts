/** Returns invalid texts unchanged, such as "diskon50%". */
export function safeDecodeURIComponent(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
