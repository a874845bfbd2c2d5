const serializedParts = new WeakMap<object, string>();

function serializeOnce(part: object): string {
  const text = serializedParts.get(part) ?? JSON.stringify(part);
  serializedParts.set(part, text);
  return text;
}

/** A countdown depends on the time at which its page was loaded, so it can't be reused. */
const hasCountdown = (text: string) => text.includes('"type":"countdown"');

/**
 * Returns the previous object for each part that hasn't changed, so that React doesn't render this part again. The back
 * end always sends the whole page, even if only one row has changed.
 */
export const reuseUnchangedParts = <Part extends object>(
  previousParts: readonly Part[],
  parts: readonly Part[],
): Part[] =>
  parts.map((part, index) => {
    const previous = previousParts[index];
    if (!previous) return part;
    const text = serializeOnce(part);
    const canReuse = text === serializeOnce(previous) && !hasCountdown(text);
    return canReuse ? previous : part;
  });
