const serializedParts = new WeakMap<object, string>();

function serializeOnce(part: object): string {
  const text = serializedParts.get(part) ?? JSON.stringify(part);
  serializedParts.set(part, text);
  return text;
}

/** What shows of a countdown depends on the moment at which its page came. */
const hasCountdown = (text: string) => text.includes('"type":"countdown"');

/**
 * Takes the earlier ones of parts that say the same. The back end sends the whole page again for a change of one row, and
 * only what is another object is drawn anew.
 */
export const reuseUnchangedParts = <Part extends object>(earlier: readonly Part[], parts: readonly Part[]): Part[] =>
  parts.map((part, index) => {
    const before = earlier[index];
    return before && serializeOnce(before) === serializeOnce(part) && !hasCountdown(serializeOnce(part))
      ? before
      : part;
  });
