import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";

const cache = new WeakMap<object, unknown[]>();
const EMPTY: never[] = [];

/** Always returns the same array for the same list, so that components don't render again. */
export function dataToArray<Item>(list?: ListData<Item>): Item[] {
  if (!list) return EMPTY;
  const cached = cache.get(list) as Item[] | undefined;
  if (cached) return cached;
  const array = DataListTransformation.getDataArray(list);
  cache.set(list, array);
  return array;
}
