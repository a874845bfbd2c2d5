/** The back end keeps some records as JSON inside texts. A text that can't be read is nothing, never an exception. */
export function readJson<Value>(text: string | null | undefined): Value | undefined {
  try {
    return JSON.parse(text ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}
