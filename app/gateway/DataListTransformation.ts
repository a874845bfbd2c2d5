type Key = string | number;

export type ListData<Item> = {
  byId: Record<Key, Item>;
  ids: Key[];
  /** Also contains the ids of items that the list doesn't show, such as closed stores. If it is missing, all are shown. */
  receivedIds?: Key[];
};

export const DataListTransformation = {
  transformListData<Item>(items: readonly Item[], idField: string): ListData<Item> {
    const list: ListData<Item> = { byId: {}, ids: [] };
    for (const item of items) {
      const id = (item as Record<string, Key>)[idField] as Key;
      if (Object.hasOwn(list.byId, id)) continue;
      list.byId[id] = item;
      list.ids.push(id);
    }
    return list;
  },

  getDataArray<Item>(list?: ListData<Item> | null): Item[] {
    return list?.ids.flatMap((id) => list.byId[id] ?? []) ?? [];
  },
};
