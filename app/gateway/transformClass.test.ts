import { convertTypes, keepTypes, transformClass, transformClassArray, withRequiredKey } from "./transformClass";

class Picture {
  file = "";
}

class Item {
  static readonly fieldTypes = () => ({ pictures: [Picture], parts: [Item] });
  name = "?";
  pictures: Picture[] = [];
  parts: Item[] = [];
}

const itemExample = withRequiredKey("id", { id: 0, price: 0, name: "", isFree: false, tags: [""], bought: { at: "" } });

test("creates nested models, also from a record in a list, and leaves out null values", async () => {
  const response = {
    name: null,
    code: 7,
    pictures: [null, null, { file: "a.jpg" }],
    parts: [{ name: "b" }, [{ name: "c" }], []],
  };
  const item = await transformClass(Promise.resolve(response), Item);

  expect(item).toEqual(
    Object.assign(new Item(), {
      code: 7,
      pictures: [Object.assign(new Picture(), { file: "a.jpg" })],
      parts: [Object.assign(new Item(), { name: "b" }), Object.assign(new Item(), { name: "c" })],
    }),
  );
  expect(item.pictures[0]).toBeInstanceOf(Picture);
  expect(item.parts[0]?.pictures).not.toBe(item.pictures);
});

test.each([
  ["numbers as texts", { id: "7", price: "25000.0000" }, { id: 7, price: 25_000 }],
  ["texts as numbers", { name: 12 }, { name: "12" }],
  ["missing texts as booleans", { name: false, tags: [true, "a"] }, { tags: ["a"] }],
  ['false as "0"', { isFree: "0" }, { isFree: false }],
  ['false as "false"', { isFree: "false" }, { isFree: false }],
  ["true as 1", { isFree: 1 }, { isFree: true }],
  ['true as "true"', { isFree: "true" }, { isFree: true }],
  ["an empty list as an object", { tags: {} }, { tags: [] }],
  ["a list as an object with numeric keys", { tags: { 1: "a", 3: 5 } }, { tags: ["a", "5"] }],
  ["another object instead of a list", { tags: { kind: "none" } }, { tags: [] }],
  ["an empty list as a text", { tags: "" }, { tags: [] }],
  ["a list with one text as that text", { tags: "a" }, { tags: ["a"] }],
  ["a missing date as 0000-00-00", { bought: { at: "0000-00-00 00:00:00" } }, { bought: {} }],
  ["a missing date as -0001-11-30", { bought: { at: "-0001-11-30 00:00:00" } }, { bought: {} }],
  ["empty fields", { price: "", name: null, isFree: null, bought: null }, {}],
  ["values of a wrong type", { price: "gratis", name: { a: 1 }, bought: "" }, {}],
  ["fields without an example", { other: "1", constructor: { a: null, b: 2 } }, { other: "1", constructor: { b: 2 } }],
])("converts a response with %s", (_name, response, record) =>
  expect(convertTypes(response, itemExample)).toEqual(record),
);

test("removes invalid records from a list, and passes on undefined and errors", async () => {
  const failure = { status: 404, message: "", code: null };
  const rows = { 0: { id: 1 }, 2: null, 5: {}, 6: "x", 7: { id: "2" }, 8: { price: 5 } };
  expect(await transformClassArray(Promise.resolve(rows), itemExample)).toEqual([{ id: 1 }, { id: 2 }]);
  expect(await transformClassArray(Promise.resolve(["1", 2]), keepTypes<string | number>())).toEqual(["1", 2]);
  expect(await transformClass(Promise.resolve(undefined), Item)).toBeUndefined();
  await expect(transformClass(Promise.reject(failure), Item)).rejects.toBe(failure);
});

test("converts a response without records to an empty list or an empty page", async () => {
  class Page {
    items: Picture[] = [];
  }
  const examples = [[itemExample], { items: [itemExample] }, Page];
  const records = examples.map((example) => transformClass(Promise.resolve(null), example));
  expect(await Promise.all(records)).toEqual([[], {}, new Page()]);
  expect(await transformClass(Promise.resolve(["Tidak ada data"]), Page)).toMatchObject({ items: [] });
});

test.each([null, [], {}, { price: 5 }, "ok", true])(
  "rejects the response %j, which lacks the required key",
  async (response) => {
    const record = transformClass(Promise.resolve(response), itemExample);
    await expect(record).rejects.toEqual({ status: 502, message: "", code: null });
  },
);

test("ignores a field named __proto__ in a response", async () => {
  const item = await transformClass(Promise.resolve(JSON.parse('{"__proto__": {"name": "x"}}')), Item);
  expect(item).toBeInstanceOf(Item);
});
