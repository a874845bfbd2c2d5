/**
 * Returns a function that finds the first entry with a given key. A product listing looks up hundreds of labels among
 * thousands of brands, so each list is indexed only once. Never change an indexed list in place.
 */
export function createCachedLookup<Entry>(getKey: (entry: Entry) => string) {
  const indexes = new WeakMap<readonly Entry[], Map<string, Entry>>();

  function createIndex(list: readonly Entry[]): Map<string, Entry> {
    const byKey = new Map<string, Entry>();
    for (const entry of list) {
      const key = getKey(entry);
      if (!byKey.has(key)) byKey.set(key, entry);
    }
    indexes.set(list, byKey);
    return byKey;
  }

  return (list: readonly Entry[], key: string): Entry | undefined => (indexes.get(list) ?? createIndex(list)).get(key);
}
