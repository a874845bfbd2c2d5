import { DataListTransformation, type ListData } from "../gateway/DataListTransformation";

const arrays = new WeakMap<object, unknown[]>();
const none: never[] = [];

/** The records of a list in their order. The same list always gives the same array, so that it is drawn once. */
export function dataToArray<Item>(list?: ListData<Item>): Item[] {
  if (!list) return none;
  const known = arrays.get(list) as Item[] | undefined;
  if (known) return known;
  const array = DataListTransformation.getDataArray(list);
  arrays.set(list, array);
  return array;
}
