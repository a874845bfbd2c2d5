import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";

const arrays = new WeakMap<object, unknown[]>();
const none: never[] = [];

/** Returns the same array for the same list, so that components don't render again. */
export function dataToArray<Item>(list?: ListData<Item>): Item[] {
  if (!list) return none;
  const known = arrays.get(list) as Item[] | undefined;
  if (known) return known;
  const array = DataListTransformation.getDataArray(list);
  arrays.set(list, array);
  return array;
}
