import { DataListTransformation } from "./DataListTransformation";

test("keeps the first item with each key, in the original order", () => {
  const items = [
    { id: 2, name: "a" },
    { id: 1, name: "b" },
    { id: 2, name: "c" },
  ];
  const list = DataListTransformation.transformListData(items, "id");
  expect(list.ids).toEqual([2, 1]);
  expect(DataListTransformation.getDataArray(list)).toEqual(items.slice(0, 2));
  expect(DataListTransformation.getDataArray(undefined)).toEqual([]);
});
