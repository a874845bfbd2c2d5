const texts = new WeakMap<object, string>();

function textOf(part: object): string {
  const text = texts.get(part) ?? JSON.stringify(part);
  texts.set(part, text);
  return text;
}

/** What shows of a countdown depends on the moment at which its page came. */
const isTimed = (text: string) => text.includes('"type":"countdown"');

/**
 * Takes the earlier ones of parts that say the same. The back end sends the whole page again for a change of one row, and
 * only what is another object is drawn anew.
 */
export const keepSame = <Part extends object>(earlier: readonly Part[], parts: readonly Part[]): Part[] =>
  parts.map((part, index) => {
    const before = earlier[index];
    return before && textOf(before) === textOf(part) && !isTimed(textOf(part)) ? before : part;
  });
