import { toRecord } from "./transformClass";

/** The back end keeps some records as JSON inside texts. A text that can't be read is nothing, never an exception. */
export function parseJson<Value>(text: string | null | undefined): Value | undefined {
  try {
    return JSON.parse(text ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

/** Such a text in the form of its record: the back end writes it no better than its answers. */
export const parseJsonAs = <Shape>(text: string | null | undefined, shape: Shape) => toRecord(parseJson(text), shape);
