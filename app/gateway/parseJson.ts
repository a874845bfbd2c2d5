import { convertTypes } from "./transformClass";

export function parseJson<Value>(text: string | null | undefined): Value | undefined {
  if (!text) return undefined;
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

/** Also corrects the types of the record's fields, as `transformClass` does for responses. */
export const parseJsonAs = <Example>(text: string | null | undefined, example: Example) =>
  convertTypes(parseJson(text), example);
