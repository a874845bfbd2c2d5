/**
 * Makes a look-up of the first entry with a given key. Each list is indexed once, however often it is asked: a product
 * listing asks for hundreds of labels in lists of thousands of brands and categories. Loaded lists never change in place.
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
